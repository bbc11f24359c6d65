import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import type { SeedImageGate } from './seedImageGate';

type SlideContext = 'detail' | 'carousel' | 'reel' | 'fyp';

export interface DealSlideProps {
  deal: ProductDeal;
  /** How the shopper came to the deal. */
  getAnalyticsSource?: () => string;
  getAnalyticsSourcePathBreakdown?: () => string[];
  /** Answers to the survey about the deal name the signed-in shopper. */
  surveyNamesShopper?: boolean;
  /** The product's other sizes and colours. */
  variants?: readonly ProductDeal[];
  similarItems?: readonly ProductDeal[];
  isLoadingVariants?: boolean;
  isLoadingSimilar?: boolean;
  isGeneratingShareLink?: boolean;

  /** The button is busy until what this returns has settled. */
  onViewDeal: () => unknown;
  onShare: () => unknown;
  onReport: () => void;
  onComments: () => void;
  /** Called once the code is on the clipboard. */
  onCopyCode: (code: string) => void;
  /** Called with another size or colour. Without it the slide offers no sizes. */
  onVariantSelect?: (deal: ProductDeal) => void;
  /** Called before another buying option opens. */
  onExternalClick?: () => void;
  onBrowseRelated?: () => void;
  browseRelatedLabel?: string;

  /** Where the slide stands; "detail" unless given. */
  context?: SlideContext;
  collectionSlug?: string;
  titleBelowImage?: boolean;
  imageHeight?: number;
  /** As a share of the window's height. */
  maxImageHeight?: number;
  /** Below the body, when that scrolls. */
  paddingBottom?: number;
  /** Below the call to action, when that follows the body. */
  bottomContentInset?: number;

  // On unless switched off.
  showVariants?: boolean;
  showSimilarItems?: boolean;
  showFeatures?: boolean;
  fixedBottomCTA?: boolean;
  enableScrollView?: boolean;
  /** The slide shows the sheets that follow a copied code by itself. */
  useInternalPromoSheet?: boolean;

  // For admins.
  showSponsoredBadge?: boolean;
  showTop50Frequency?: boolean;

  seedImageGate?: SeedImageGate;
  /** The pictures wait for the gate. */
  deferCarouselImages?: boolean;
}

/** A slide that fills one page of a pager. */
export const TOP_DEALS_SLIDE_CONFIG = {
  showVariants: false,
  showSimilarItems: false,
  showFeatures: false,
  useInternalPromoSheet: false,
  enableScrollView: false,
  fixedBottomCTA: false,
  context: 'carousel',
} as const satisfies Partial<DealSlideProps>;
