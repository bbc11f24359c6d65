import { isGdprMarket, type MarketplaceCapabilities, type MarketplaceFeature } from '@korvanta/marketplace';

import { localizeLink, pathSegments } from './links';

/** Whether a page exists in a market, by what follows the first segment of its path. */
type Rule = (descriptor: MarketplaceCapabilities, slug: string) => boolean;

const isPromoCodesOnly = (slug: string) => slug === 'promo_codes_only' || slug === 'promo-codes-only';

const hasCollection: Rule = ({ board_prefix, features }, slug) => {
  if (slug === 'fashion') return true;
  if (slug === 'top_50') return features.top_deals || features.curated_collections;
  if (slug === 'top50_promo_codes') return features.promo_codes;
  if (isPromoCodesOnly(slug) && !features.promo_codes) return false;
  if (features.collections) return true;
  if (!features.curated_collections) return false;
  return !slug || (slug.startsWith(board_prefix) && !slug.endsWith('aisles'));
};

const hasFeature =
  (feature: MarketplaceFeature): Rule =>
  ({ features }) =>
    features[feature];

const hasRetailer =
  (retailer: string): Rule =>
  ({ retailers }) =>
    retailers.includes(retailer);

const rulesFor = (segments: string, rule: Rule) =>
  segments.split(' ').map((segment) => [segment, rule] as const);

const RULES: ReadonlyMap<string, Rule> = new Map([
  ...rulesFor('collections c', hasCollection),
  ...rulesFor('beauty household snacks sports tech toys', hasFeature('category_pages')),
  ...rulesFor('top hot', hasFeature('top_deals')),
  ['impressum', isGdprMarket],
  ['giveaway', hasFeature('giveaways')],
  ...rulesFor('name-brand-deals name-brand-category brands brand', hasFeature('name_brand')),
  ['promo-codes', ({ features }, slug) => features.promo_codes && (!slug || features.blog)],
  ...rulesFor('submit-deals partnerships harlid', hasFeature('creator_campaigns')),
  ['target', ({ features, retailers }) => features.custom_retailers && retailers.includes('custom')],
  ...['amazon', 'walmart', 'bestbuy', 'ebay', 'wayfair'].map(
    (retailer) => [retailer, hasRetailer(retailer)] as const,
  ),
  ['walmartcash', hasRetailer('walmart')],
  ...rulesFor(
    'best food-deals blog deal-news shopping-guides topdailydeals research press ' +
      'facebook instagram reddit tiktok x youtube',
    hasFeature('blog'),
  ),
]);

/** Whether a link leads somewhere in the market: other web sites always do, the product's pages if it has them. */
export function isMarketplaceRouteAvailable(href: string, descriptor: MarketplaceCapabilities): boolean {
  const { pathname } = localizeLink(href);
  if (pathname === undefined) return true;
  const [page = '', slug = ''] = pathSegments(pathname);
  return RULES.get(page)?.(descriptor, slug) ?? true;
}
