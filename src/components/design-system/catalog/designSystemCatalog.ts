/** The sections of the catalog, in the order the catalog shows them. */
export const DESIGN_SYSTEM_CATEGORIES = ['Evidence', 'Controls', 'Patterns', 'Product'] as const;

export type DesignSystemCategory = (typeof DESIGN_SYSTEM_CATEGORIES)[number];

/** One documented component. Message keys are relative to `native.designSystem`. */
export interface DesignSystemCatalogEntry {
  slug: string;
  category: DesignSystemCategory;
  status: 'Proposed';
  implementationSources: readonly string[];
  nameKey: string;
  summaryKey: string;
  whenToUseKeys: readonly string[];
  accessibilityKeys: readonly string[];
  interface: readonly string[];
  adoption: { journeyKey: string; proof: readonly string[]; followUpKey: string };
  keywords: readonly string[];
}

interface EntryDetails {
  implementationSources: readonly string[];
  /** Aspects of the guidance texts, below the entry's own message group. */
  whenToUse: readonly string[];
  accessibility: readonly string[];
  interface: readonly string[];
  keywords: readonly string[];
}

/** The checks that every entry passes: the walk through the catalog and the table's own tests. */
const PROOF = ['catalog.test.ts', 'designSystemCatalog.test.ts'];

function entry(
  slug: string,
  category: DesignSystemCategory,
  messageGroup: string,
  { whenToUse, accessibility, ...details }: EntryDetails,
): DesignSystemCatalogEntry {
  const texts = `catalog.entries.${messageGroup}`;
  return {
    slug,
    category,
    status: 'Proposed',
    nameKey: `${texts}.name`,
    summaryKey: `${texts}.summary`,
    whenToUseKeys: whenToUse.map((aspect) => `${texts}.whenToUse.${aspect}`),
    accessibilityKeys: accessibility.map((aspect) => `${texts}.accessibility.${aspect}`),
    adoption: {
      journeyKey: `${texts}.adoption.journey`,
      proof: PROOF,
      followUpKey: `${texts}.adoption.followUp`,
    },
    ...details,
  };
}

/** Every documented component, within a category in the order the catalog lists them. */
export const DESIGN_SYSTEM_CATALOG: readonly DesignSystemCatalogEntry[] = [
  entry('product-badge', 'Evidence', 'productBadge', {
    implementationSources: ['@korvanta/constants/badges', '@/components/deal-card/Badge'],
    whenToUse: ['evidence', 'notAction'],
    accessibility: ['textMeaning', 'overflow'],
    interface: ['surface', 'type', 'size', 'maxWidth'],
    keywords: ['badge', 'evidence', 'amazon choice', 'low price'],
  }),
  entry('store-identity', 'Evidence', 'storeIdentity', {
    implementationSources: ['@/components/deal-card/StoreIdentity'],
    whenToUse: ['retailerMetadata', 'notAction'],
    accessibility: ['readableName'],
    interface: ['deal', 'size'],
    keywords: ['store', 'retailer', 'merchant'],
  }),
  entry('category-pill', 'Controls', 'categoryPill', {
    implementationSources: ['./CategoryPill'],
    whenToUse: ['singleChoice', 'notFilter'],
    accessibility: ['selected', 'target'],
    interface: ['label', 'icon', 'selected', 'bordered', 'onPress'],
    keywords: ['category', 'pill', 'single choice', 'scope'],
  }),
  entry('filter-pill', 'Controls', 'filterPill', {
    implementationSources: ['./filters/FilterPill', './filter-tokens'],
    whenToUse: ['utility', 'notCategory'],
    accessibility: ['state', 'affordance'],
    interface: ['label', 'icon', 'state', 'action', 'onPress'],
    keywords: ['filter', 'pill', 'toggle', 'open', 'clear'],
  }),
  entry('filter-row', 'Controls', 'filterRow', {
    implementationSources: ['./filters/filter-row'],
    whenToUse: ['pillScroller', 'notChrome'],
    accessibility: ['selectionVisible', 'reachable'],
    interface: ['leading', 'trailing', 'backdrop', 'activeKey', 'loading', 'gutter', 'insetY'],
    keywords: ['filter', 'row', 'scroller', 'pills', 'categories'],
  }),
  entry('quick-filter-bar', 'Patterns', 'quickFilterBar', {
    implementationSources: ['./filters/quick-filter-bar'],
    whenToUse: ['resultSurface', 'notEveryPill'],
    accessibility: ['actionReachable', 'labelledAction'],
    interface: ['onOpenFilters', 'action', 'actionSize', 'backdrop', 'surfaceColor', 'insetY'],
    keywords: ['filter', 'quick', 'bar', 'all filters', 'sort', 'store'],
  }),
  entry('filter-sheet', 'Patterns', 'filterSheet', {
    implementationSources: ['./filters/filter-sheet'],
    whenToUse: ['fullFilters', 'notSort'],
    accessibility: ['sectionHeaders', 'draftCommit'],
    interface: [
      'visible',
      'title',
      'applyLabel',
      'onApply',
      'onClear',
      'onClose',
      'FilterSheetSection',
      'FilterSheetPills',
      'FilterSheetToggles',
    ],
    keywords: ['filter', 'sheet', 'all filters', 'draft', 'toggle', 'modal'],
  }),
  entry('filter-option-card', 'Controls', 'filterOptionCard', {
    implementationSources: ['./filters/filter-option-card'],
    whenToUse: ['multiSelect', 'notCompact'],
    accessibility: ['checkboxState', 'notColorOnly'],
    interface: ['label', 'leading', 'selected', 'disabled', 'onPress'],
    keywords: ['filter', 'card', 'checkbox', 'multi select', 'brand'],
  }),
  entry('radio-card', 'Controls', 'radioCard', {
    implementationSources: ['./radio-card'],
    whenToUse: ['singleChoice', 'notMultiSelect'],
    accessibility: ['radioState', 'notColorOnly'],
    interface: ['label', 'icon', 'selected', 'disabled', 'onPress'],
    keywords: ['radio', 'card', 'single choice', 'sort', 'selector'],
  }),
  entry('text-link', 'Controls', 'textLink', {
    implementationSources: ['./TextLink'],
    whenToUse: ['navigation', 'notButton'],
    accessibility: ['role', 'affordance'],
    interface: ['children', 'onPress', 'accessibilityRole', 'size'],
    keywords: ['text', 'link', 'inline', 'underline', 'black'],
  }),
  entry('icon-action', 'Controls', 'iconAction', {
    implementationSources: ['./icon-action'],
    whenToUse: ['utility', 'notPrimary'],
    accessibility: ['name', 'target'],
    interface: ['children', 'accessibilityLabel', 'onPress', 'disabled', 'accessibilityState', 'size'],
    keywords: ['icon', 'action', 'utility', 'close', 'back'],
  }),
  entry('primary-action', 'Controls', 'primaryAction', {
    implementationSources: ['./primary-action'],
    whenToUse: ['ordinary', 'semantic'],
    accessibility: ['name', 'loading'],
    interface: ['label', 'onPress', 'size', 'loading', 'loadingLabel', 'disabled', 'leadingIcon'],
    keywords: ['cta', 'button', 'primary', 'black', 'raised', 'retry'],
  }),
  entry('retailer-action', 'Controls', 'retailerAction', {
    implementationSources: ['./RetailerAction'],
    whenToUse: ['outbound', 'notUtility'],
    accessibility: ['name', 'loading'],
    interface: ['retailerName', 'onPress', 'loading', 'disabled', 'leadingIcon'],
    keywords: ['cta', 'retailer', 'view on amazon', 'primary action'],
  }),
  entry('promo-code-action', 'Controls', 'promoCodeAction', {
    implementationSources: ['./PromoCodeAction'],
    whenToUse: ['code', 'notRetailer'],
    accessibility: ['compositeName', 'hiddenState'],
    interface: ['code', 'verification', 'onPress', 'disabled', 'copied'],
    keywords: ['promo', 'coupon', 'code', 'verify', 'copy'],
  }),
  entry('section-header', 'Patterns', 'sectionHeader', {
    implementationSources: ['./SectionHeader'],
    whenToUse: ['shelf', 'notPageHeader'],
    accessibility: ['order', 'context'],
    interface: ['title', 'density', 'favorite', 'viewAll'],
    keywords: ['section', 'header', 'favorite', 'view all', 'caret'],
  }),
  entry('content-state', 'Patterns', 'contentState', {
    implementationSources: ['./ContentState'],
    whenToUse: ['replacement', 'notTransient'],
    accessibility: ['meaning', 'motion'],
    interface: ['kind', 'placement', 'title', 'description', 'action', 'visualVariant', 'topChromeHeight'],
    keywords: ['empty', 'error', 'retry', 'recovery', 'illustration', 'section'],
  }),
  entry('toast', 'Patterns', 'toast', {
    implementationSources: ['./toast'],
    whenToUse: ['transient', 'notBlocking'],
    accessibility: ['outcome', 'notOnlyChannel'],
    interface: ['showToast(message, options)', 'tone', 'duration', 'placement', 'ToastViewport (root only)'],
    keywords: ['toast', 'feedback', 'success', 'error', 'notification', 'transient'],
  }),
  entry('promo-code-deal-card', 'Product', 'promoCodeDealCard', {
    implementationSources: [
      '@/components/deal-card/PromoCodeDealCard',
      '@/components/deal-card/usePromoCodeRevealController',
    ],
    whenToUse: ['shelf', 'notEditorial'],
    accessibility: ['hiddenCode', 'reducedMotion'],
    interface: ['deal', 'revealed', 'onReveal(onComplete)'],
    keywords: ['promo', 'code', 'deal', 'card', 'reveal', 'coupon'],
  }),
  entry('deal-carousel', 'Product', 'dealCarousel', {
    implementationSources: ['@/components/deal-card/DealCarousel'],
    whenToUse: ['dealRail', 'notCustomList'],
    accessibility: ['scroll', 'loading'],
    interface: ['deals', 'title', 'loading states', 'hasMore', 'onEndReached', 'onDealPress'],
    keywords: ['deal', 'carousel', 'rail', 'shelf', 'flashlist', 'pagination'],
  }),
  entry('product-card', 'Product', 'productCard', {
    implementationSources: ['@/components/deal-card/ProductCard'],
    whenToUse: ['vertical', 'namedPreset'],
    accessibility: ['primaryAction', 'priceEvidence'],
    interface: ['deal', 'preset', 'width', 'navigation and analytics'],
    keywords: ['product', 'deal', 'card', 'grid', 'carousel', 'promo', 'preset'],
  }),
  entry('product-list-card', 'Product', 'productListCard', {
    implementationSources: ['@/components/deal-card/DealListItem'],
    whenToUse: ['horizontal', 'notVertical'],
    accessibility: ['actionOrder', 'scanContent'],
    interface: ['deal', 'layout', 'navigation and analytics'],
    keywords: ['product', 'deal', 'list', 'row', 'horizontal'],
  }),
  entry('community-post-card', 'Product', 'communityPostCard', {
    implementationSources: ['../community/CommunityPostCard'],
    whenToUse: ['discussion', 'notProduct'],
    accessibility: ['summary', 'voting'],
    interface: [
      'post',
      'variant',
      'onVote',
      'onOpenPost',
      'onOpenComments',
      'onOpenMenu',
      'onShare',
      'isVoting',
    ],
    keywords: ['community', 'post', 'discussion', 'vote', 'comments'],
  }),
  entry('blog-featured-card', 'Product', 'blogFeaturedCard', {
    implementationSources: ['../blog/BlogFeaturedCard'],
    whenToUse: ['leadStory', 'notRepeated'],
    accessibility: ['primaryAction', 'expiry'],
    interface: ['post', 'onPress', 'style'],
    keywords: ['blog', 'featured', 'editorial', 'story', 'hero'],
  }),
  entry('blog-post-card', 'Product', 'blogPostCard', {
    implementationSources: ['../blog/BlogPostCard'],
    whenToUse: ['feed', 'notFeatured'],
    accessibility: ['primaryAction', 'expiry'],
    interface: ['post', 'onPress', 'style'],
    keywords: ['blog', 'post', 'editorial', 'article', 'feed'],
  }),
  entry('popup-surface', 'Patterns', 'popupSurface', {
    implementationSources: [
      './popup/brand-action',
      './popup/celebration-hero',
      './popup/celebration-overlay',
      './popup/popup-surface',
      './popup/popup-tokens',
      './popup/prompt-dialog',
    ],
    whenToUse: ['interrupt', 'notCelebration'],
    accessibility: ['siblingTargets', 'reducedMotion'],
    interface: ['density', 'onDismiss', 'fill'],
    keywords: ['popup', 'modal', 'dialog', 'prompt', 'sheet', 'overlay'],
  }),
  entry('action-menu-sheet', 'Patterns', 'actionMenuSheet', {
    implementationSources: ['./action-menu-sheet'],
    whenToUse: ['overflow', 'notPrimary'],
    accessibility: ['labels', 'notColorOnly'],
    interface: ['visible', 'onClose', 'actions', 'title', 'cancelLabel'],
    keywords: ['menu', 'overflow', 'three dot', 'more', 'report', 'delete'],
  }),
  {
    slug: 'sponsored-explore-card',
    category: 'Product',
    status: 'Proposed',
    implementationSources: ['@/components/interstitials/sponsored-explore-card'],
    nameKey: 'catalog.entries.sponsoredExplore.name',
    summaryKey: 'catalog.entries.sponsoredExplore.summary',
    whenToUseKeys: ['catalog.entries.sponsoredExplore.whenToUse'],
    accessibilityKeys: ['catalog.entries.sponsoredExplore.accessibility'],
    interface: ['card', 'onPress'],
    adoption: {
      journeyKey: 'catalog.entries.sponsoredExplore.journey',
      proof: PROOF,
      followUpKey: 'catalog.entries.sponsoredExplore.followUp',
    },
    keywords: ['sponsored', 'partnerships', 'explore', 'interstitial'],
  },
];

/** The entry with exactly this slug. */
export function getDesignSystemEntry(slug: string): DesignSystemCatalogEntry | undefined {
  return DESIGN_SYSTEM_CATALOG.find((candidate) => candidate.slug === slug);
}
