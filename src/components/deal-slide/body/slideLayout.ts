import type { DealSlideProps } from '../dealSlideProps';

export const TABLET_CONTENT_WIDTH = 760;

type Settings = Pick<
  DealSlideProps,
  | 'context'
  | 'collectionSlug'
  | 'titleBelowImage'
  | 'imageHeight'
  | 'maxImageHeight'
  | 'fixedBottomCTA'
  | 'enableScrollView'
>;

interface SlideWindow {
  width: number;
  height: number;
  isTablet: boolean;
  /** Left and right together. */
  sideInsets: number;
}

export type SlideLayout = ReturnType<typeof getSlideLayout>;

function imageHeightOf(
  { context = 'detail', imageHeight }: Settings,
  { width, height, isTablet }: SlideWindow,
) {
  if (imageHeight !== undefined) return imageHeight;
  if (context === 'fyp') return isTablet ? 252 : 224;
  if (!isTablet) return 280;
  if (context === 'carousel') return Math.min(Math.floor(height * 0.42), 520);
  return Math.min(Math.floor(height * (width > height ? 0.46 : 0.36)), 480);
}

/** How a slide is arranged in its place and window. */
export function getSlideLayout(settings: Settings, window: SlideWindow) {
  const { context = 'detail', enableScrollView = true, fixedBottomCTA = true, maxImageHeight } = settings;
  const compactBadges =
    context === 'carousel' || (context === 'detail' && !!settings.collectionSlug?.startsWith('top_'));
  const imageHeight = imageHeightOf(settings, window);
  const isBinding = settings.imageHeight !== undefined || (window.isTablet && context !== 'fyp');
  /** The picture takes whatever height the rest leaves. */
  const isColumn = !fixedBottomCTA && !enableScrollView;
  const shareCap = maxImageHeight && context !== 'detail' ? maxImageHeight * window.height : undefined;

  return {
    context,
    isColumn,
    compactBadges,
    compactReel: context === 'reel' && !enableScrollView,
    imageFirst: compactBadges || Boolean(settings.titleBelowImage),
    imageHeight,
    carouselHeight: isColumn ? ('100%' as const) : isBinding ? imageHeight : undefined,
    imageAreaCap: isColumn ? (window.isTablet && isBinding ? imageHeight : window.height) : shareCap,
    carouselWidth: Math.min(
      window.width - window.sideInsets,
      window.isTablet ? TABLET_CONTENT_WIDTH : Infinity,
    ),
  };
}
