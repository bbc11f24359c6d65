const locations = (...names: string[]) => names.map((name) => `catalog.usageLocations.${name}`);

/** Where the app uses each component: message keys relative to `native.designSystem`, by slug. */
export const DESIGN_SYSTEM_USAGE_KEYS: Readonly<Record<string, readonly string[]>> = {
  'product-badge': locations('homeDealCards', 'topDeals', 'dealDetails', 'dealNewsArticles'),
  'store-identity': locations('productCards', 'dealListRows', 'dealDetails'),
  'category-pill': locations(
    'homeQuickActions',
    'topCategorySelector',
    'dealNewsCategories',
    'historyFilters',
  ),
  'filter-pill': locations('dealFilters', 'communitySort', 'fashionFilters', 'nameBrandFilters'),
  'filter-row': locations('topCategorySelector', 'dealFilters', 'explore', 'collections'),
  'quick-filter-bar': locations('dealFilters', 'explore', 'collections'),
  'filter-sheet': locations('communityFeed'),
  'filter-option-card': locations('categoryFilterSheet'),
  'radio-card': locations('sortFilters', 'conditionFilters', 'storeFilters'),
  'text-link': locations(
    'authentication',
    'profileSettings',
    'giveaway',
    'categoryPages',
    'household',
    'promoCodeReminder',
    'powerUserSurvey',
    'trustpilot',
  ),
  'icon-action': locations('appHeaders', 'search', 'dealDetails', 'profileTools', 'popups'),
  'primary-action': locations('emptyAndErrorStates', 'forms', 'prompts', 'communityComposer'),
  'retailer-action': locations('dealDetails', 'promoCodeSheets', 'dealNewsArticles'),
  'promo-code-action': locations('promoCodeVerification'),
  'section-header': locations('homeCollections', 'categoryPages', 'similarItems', 'retailerPages'),
  'content-state': locations('favorites', 'brands', 'communityFeed', 'dealLists'),
  toast: locations('dealDetails', 'topDeals', 'dealNews', 'blogCalendar', 'backendEnvironment'),
  'promo-code-deal-card': locations('promoCodes', 'homePromoCollections'),
  'deal-carousel': locations('dealFunnel'),
  'product-card': locations(
    'homeCollections',
    'explore',
    'history',
    'household',
    'categoryPages',
    'fashionFilters',
    'favorites',
    'recentlyViewed',
    'similarItems',
  ),
  'product-list-card': locations(
    'homeCollections',
    'explore',
    'collections',
    'favorites',
    'household',
    'categoryPages',
    'searchResults',
    'similarItems',
    'retailerPages',
  ),
  'community-post-card': locations('communityFeed'),
  'blog-featured-card': locations('dealNewsLanding'),
  'blog-post-card': locations('dealNewsLanding', 'relatedArticles'),
  'popup-surface': locations('reviewPrompts', 'badgeCelebrations', 'powerUserSurvey'),
  'action-menu-sheet': locations('communityPostMenus'),
  'sponsored-explore-card': ['catalog.entries.sponsoredExplore.journey'],
};

/** The places that use a component, or nothing for a text that is no slug of the catalog. */
export function getDesignSystemUsageKeys(slug: string): readonly string[] | undefined {
  return Object.hasOwn(DESIGN_SYSTEM_USAGE_KEYS, slug) ? DESIGN_SYSTEM_USAGE_KEYS[slug] : undefined;
}
