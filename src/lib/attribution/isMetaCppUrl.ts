import { WEB_HOST } from '@korvanta/constants';

const escaped = WEB_HOST.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
const META_CAMPAIGN_LINK = new RegExp(
  `^(?:korvanta:/{0,3}|https?://(?:www\\.)?${escaped}/)meta(?:/?(?:[?#]|$))`,
  'i',
);

/** Whether a link comes from a Meta campaign: it opens the app and names no screen. */
export const isMetaCppUrl = (link: string | null): boolean => META_CAMPAIGN_LINK.test(link ?? '');
