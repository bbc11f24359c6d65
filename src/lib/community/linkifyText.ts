import { FAVORITE_STORE_KEYS, STORE_AVATARS } from '@korvanta/constants';
import {
  hasWebScheme,
  isProductHost,
  parseAddress,
  withoutTrailingPunctuation,
  withWebScheme,
} from '@korvanta/utils/webAddress';

export interface LinkSegment {
  type: 'link';
  /** As it was written. */
  text: string;
  url: string;
  label: string;
  domain: string;
}

type TextSegment = { type: 'text'; text: string } | LinkSegment;

const TOP_LEVEL_DOMAINS =
  'com|net|org|io|co|ly|me|ca|uk|us|biz|info|shop|store|xyz|app|link|gg|tv|to|ru|cn|de';
const ADDRESS_CHARACTER = `[^\\s<>"'()[\\]]`;
const CANDIDATES = new RegExp(
  `\\b(?:https?://|www\\.)${ADDRESS_CHARACTER}+|\\b(?:[a-z0-9-]+\\.)+(?:${TOP_LEVEL_DOMAINS})\\b${ADDRESS_CHARACTER}*`,
  'gi',
);
const MAX_LABEL_LENGTH = 40;
const RETAILERS = new Set([...Object.keys(STORE_AVATARS), ...FAVORITE_STORE_KEYS]);

/** Without the two characters that reverse letters by force, with which a link can pose as another address. */
export const withoutDirectionOverrides = (text: string): string => text.replace(/[\u202D\u202E]/g, '');

/** The author writes the parameter, so only a retailer that we know is taken at its word. */
function retailerOfRedirect(url: URL): string | null {
  if (!isProductHost(url.hostname) || url.pathname !== '/deeplink/redirect') return null;
  const platform = url.searchParams.get('platform')?.toLowerCase() ?? '';
  return RETAILERS.has(platform) ? `${platform.replace('-', '')}.com` : null;
}

function toLink(text: string): LinkSegment | null {
  const url = parseAddress(withWebScheme(text));
  if (!url || (!hasWebScheme(text) && url.pathname === '/' && !url.search)) return null;
  const host = url.hostname.toLowerCase().replace(/^www\./, '');
  const retailer = retailerOfRedirect(url);
  const name = retailer ?? host + (url.pathname === '/' ? '' : url.pathname);
  const label = name.length > MAX_LABEL_LENGTH ? `${name.slice(0, MAX_LABEL_LENGTH - 1)}…` : name;
  return { type: 'link', text, url: url.href, label, domain: retailer ?? host };
}

/** Plain pieces and links, whose texts together are the input. */
export function linkifyText(text: string): TextSegment[] {
  const segments: TextSegment[] = [];
  let position = 0;
  for (const { 0: candidate, index } of text.matchAll(CANDIDATES)) {
    const link = toLink(withoutTrailingPunctuation(candidate));
    if (!link) continue;
    if (index > position) segments.push({ type: 'text', text: text.slice(position, index) });
    segments.push(link);
    position = index + link.text.length;
  }
  if (position < text.length) segments.push({ type: 'text', text: text.slice(position) });
  return segments;
}
