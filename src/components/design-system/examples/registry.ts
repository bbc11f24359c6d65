import type { ComponentType } from 'react';

import { retryableLazy as lazy } from '@/lib/retryableLazy';

/**
 * One line per live example, loaded on first use. An example is the default export of its file and takes
 * no props. A component of the catalog's table stands under its slug; it joins the catalog with its line here.
 */
const EXAMPLES: Readonly<Record<string, ComponentType>> = {
  'product-badge': lazy(() => import('./ProductBadgeExample')),
  'store-identity': lazy(() => import('./StoreIdentityExample')),
  'blog-featured-card': lazy(() => import('./BlogFeaturedCardExample')),
  'blog-post-card': lazy(() => import('./BlogPostCardExample')),
  'promo-code-deal-card': lazy(() => import('./PromoCodeDealCardExample')),
  'deal-carousel': lazy(() => import('./DealCarouselExample')),
  'product-card': lazy(() => import('./ProductCardExample')),
  'product-list-card': lazy(() => import('./ProductListCardExample')),
  'community-post-card': lazy(() => import('./CommunityPostCardExample')),
  'category-pill': lazy(() => import('./CategoryPillExample')),
  'filter-pill': lazy(() => import('./FilterPillExample')),
  'filter-row': lazy(() => import('./FilterRowExample')),
  'quick-filter-bar': lazy(() => import('./QuickFilterBarExample')),
  'filter-sheet': lazy(() => import('./FilterSheetExample')),
  'filter-option-card': lazy(() => import('./FilterOptionCardExample')),
  'radio-card': lazy(() => import('./RadioCardExample')),
  'text-link': lazy(() => import('./TextLinkExample')),
  'icon-action': lazy(() => import('./IconActionExample')),
  'primary-action': lazy(() => import('./PrimaryActionExample')),
  'promo-code-action': lazy(() => import('./PromoCodeActionExample')),
  'retailer-action': lazy(() => import('./RetailerActionExample')),
  'section-header': lazy(() => import('./SectionHeaderExample')),
  'content-state': lazy(() => import('./ContentStateExample')),
  toast: lazy(() => import('./ToastExample')),
  'popup-surface': lazy(() => import('./PopupSurfaceExample')),
  'sponsored-explore-card': lazy(() => import('./SponsoredExploreExample')),
  'action-menu-sheet': lazy(() => import('./ActionMenuSheetExample')),
};

/** Components that the catalog's table does not document stand under their own name. */
const UNDOCUMENTED: Readonly<Record<string, ComponentType>> = {
  Artwork: lazy(() => import('./ArtworkExample')),
  OtaLoadingScreen: lazy(() => import('./OtaLoadingScreenExample')),
  Widgets: lazy(() => import('./WidgetsExample')),
  AppText: lazy(() => import('./AppTextExample')),
  Buttons: lazy(() => import('./ButtonsExample')),
  Surfaces: lazy(() => import('./SurfacesExample')),
  Icons: lazy(() => import('./IconsExample')),
  CachedImage: lazy(() => import('./CachedImageExample')),
  PromptDialog: lazy(() => import('./PromptDialogExample')),
  CelebrationOverlay: lazy(() => import('./CelebrationOverlayExample')),
  RadioCardLayouts: lazy(() => import('./RadioCardLayoutsExample')),
  BrandAction: lazy(() => import('./BrandActionExample')),
  FavoriteIconButton: lazy(() => import('./FavoriteIconButtonExample')),
  FavoriteCtaButton: lazy(() => import('./FavoriteCtaButtonExample')),
  GlassPill: lazy(() => import('./GlassPillExample')),
  ToggleSwitch: lazy(() => import('./ToggleSwitchExample')),
  SheetHeader: lazy(() => import('./SheetHeaderExample')),
  SheetTextInput: lazy(() => import('./SheetControlsExample')),
  BrandedPullToRefresh: lazy(() => import('./PullToRefreshExample')),
  PinnedGlassBackdrop: lazy(() => import('./GlassBackdropExample')),
  GlassSegmentedControl: lazy(() => import('./GlassSegmentedControlExample')),
  GlassTabBar: lazy(() => import('./GlassTabBarExample')),
  EmptyStates: lazy(() => import('./EmptyStatesExample')),
  AppBottomSheet: lazy(() => import('./AppBottomSheetExample')),
  RouteBottomSheet: lazy(() => import('./RouteBottomSheetExample')),
  PageHeader: lazy(() => import('./PageHeaderExample')),
  VideoPlayerWithPoster: lazy(() => import('./VideoPlayerExample')),
  SkeletonLoader: lazy(() => import('./SkeletonExample')),
  TypewriterText: lazy(() => import('./TypewriterTextExample')),
  MembershipOfferCard: lazy(() => import('./MembershipOfferCardExample')),
  LiveProductCards: lazy(() => import('./LiveProductCardsExample')),
  LiveDealRows: lazy(() => import('./LiveDealRowsExample')),
  LivePromoCodeCards: lazy(() => import('./LivePromoCodeCardsExample')),
  DealSlide: lazy(() => import('./DealSlideExample')),
  TopDealsList: lazy(() => import('./TopDealsListExample')),
  CarouselPaginationIndicator: lazy(() => import('./CarouselPaginationExample')),
};

export const UNDOCUMENTED_COMPONENTS = Object.keys(UNDOCUMENTED);

export const hasExample = (slug: string) => getExample(slug) !== undefined;

export function getExample(slug: string): ComponentType | undefined {
  if (Object.hasOwn(EXAMPLES, slug)) return EXAMPLES[slug];
  return Object.hasOwn(UNDOCUMENTED, slug) ? UNDOCUMENTED[slug] : undefined;
}
