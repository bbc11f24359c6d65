import type { AttributionData } from '@/lib/platform/appAttribution';
import { firstText } from '@korvanta/utils/texts';

export const META_CPP_MEDIA_SOURCE = 'meta_cpp';

/** The keys under which each field can come, the preferred one first. */
const KEYS = {
  media_source: ['media_source', 'pid'],
  campaign: ['campaign', 'c'],
  campaign_id: ['af_c_id', 'campaign_id'],
  adset: ['af_adset', 'adset'],
  adset_id: ['af_adset_id', 'adset_id'],
  ad: ['af_ad', 'ad', 'adgroup'],
  ad_id: ['af_ad_id', 'adgroup_id', 'ad_id'],
  adgroup: ['adgroup'],
  channel: ['channel'],
  af_channel: ['af_channel'],
  referid: ['referid'],
  keywords: ['af_keywords', 'keywords'],
  af_status: ['af_status'],
  match_type: ['match_type'],
};

/** Meta fills its own names, and calls an ad an ad group. */
const META_KEYS: typeof KEYS = {
  ...KEYS,
  campaign_id: ['campaign_id', 'af_c_id'],
  adset: ['adset', 'af_adset'],
  adset_id: ['adset_id', 'af_adset_id'],
  ad: ['adgroup', 'af_ad', 'ad'],
  ad_id: ['adgroup_id', 'af_ad_id'],
};

export type NormalizedAttribution = Partial<Record<keyof typeof KEYS, string>>;

/** The first of these keys that holds a text, trimmed. A blank one counts as absent. */
export const textAt = (data: AttributionData, ...keys: string[]): string | undefined =>
  firstText(...keys.map((key) => data[key]));

export function normalizeAppsFlyerAttribution(data: AttributionData): NormalizedAttribution {
  const isMeta = /^(facebook|meta) ads$/i.test(textAt(data, ...KEYS.media_source) ?? '');
  const fields = Object.entries(isMeta ? META_KEYS : KEYS).map(([field, keys]) => [
    field,
    textAt(data, ...keys),
  ]);
  return Object.fromEntries(fields.filter(([, value]) => value));
}

/** For an install that came by our link in Meta's ads, and that no other source claims. */
export function withMetaCppSource(data: AttributionData): AttributionData {
  const source = textAt(data, ...KEYS.media_source);
  return source && source.toLowerCase() !== 'organic'
    ? data
    : { ...data, media_source: META_CPP_MEDIA_SOURCE };
}
