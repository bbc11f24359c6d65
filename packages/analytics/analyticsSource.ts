/** Where the shopper was when something happened, such as "todays_hot_deals". */
export type AnalyticsSource = string;

/** Parts of an address that events know under another word; an empty word leaves the part out. */
const sourcePathMap: Readonly<Record<string, string | undefined>> = {
  '(auth)': 'auth',
  '(onboarding)': 'onboarding',
  hot: 'todays_hot_deals',
  top: 'todays_hot_deals',
  '(profile)': '',
  '(tabs)': '',
  deal: '',
  '[asin]': 'deal_detail_screen',
  'name-brand-deals': 'name_brand',
};

export const buildSourceFromSegments = (segments: readonly string[]): AnalyticsSource =>
  segments
    .map((segment) => (Object.hasOwn(sourcePathMap, segment) ? sourcePathMap[segment] : segment) ?? '')
    .map((word) => word.replaceAll('-', '_'))
    .filter(Boolean)
    .join('_');

/** The sources that the route's `from` parameter brought along. */
export function sourcesFromParam(from: string | readonly string[] | undefined): AnalyticsSource[] {
  if (from === undefined) return [];
  return typeof from === 'string' ? from.split(',') : [...from];
}

/** Where a deal page was opened from, as far as that is another place than the page itself. */
export const resolveDealOriginSource = (
  candidates: readonly (AnalyticsSource | null | undefined)[],
  currentSource: AnalyticsSource,
  isFromNotification = false,
): AnalyticsSource =>
  candidates.find((candidate) => candidate && candidate !== currentSource) ??
  (isFromNotification ? 'notification' : 'direct');
