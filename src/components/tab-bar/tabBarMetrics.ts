import { getAppFontFaceStyle } from '@/components/design-system/typography';

export const TAB_BAR_CONTENT_HEIGHT = 40;
export const TABLET_TAB_BAR_CONTENT_HEIGHT = 48;
/** Under the bar where the window has no bottom inset. */
export const TAB_BAR_FALLBACK_BOTTOM_PADDING = 10;
export const GLASS_TAB_BAR_EXPANDED_HEIGHT = 52;
export const BOTTOM_TAB_LABEL_STYLE = {
  ...getAppFontFaceStyle('bold'),
  fontSize: 10.5,
  lineHeight: 13,
} as const;

export const TAB_LABEL_SIZE = 10;
/** Points times letters that fit into a fifth of a small phone's width. */
const LABEL_ROOM = 140;
const SMALL_PHONE_WIDTH = 360;

/** One size for all labels of the bar: smaller than usual where the longest, as in Spanish, would not fit. */
export function getTabLabelSize(labels: readonly string[], windowWidth: number): number {
  const room = LABEL_ROOM * Math.min(1, windowWidth / SMALL_PHONE_WIDTH);
  return Math.min(TAB_LABEL_SIZE, ...labels.map((label) => room / label.length));
}

/** The tint that asks a tab's icon for its selected look. */
export const ACTIVE_TAB_TINT = '#171717';

export const getTabBarContentHeight = (isTablet: boolean): number =>
  isTablet ? TABLET_TAB_BAR_CONTENT_HEIGHT : TAB_BAR_CONTENT_HEIGHT;

export const getGlassTabBarBottomOffset = (bottomInset: number): number => Math.max(bottomInset - 16, 12);

/** From the window's bottom edge to the top of the tab bar. */
export function getTabBarTopOffset(window: {
  platform: string;
  isTablet: boolean;
  bottomInset: number;
}): number {
  const { platform, isTablet, bottomInset } = window;
  if (platform === 'ios' && !isTablet) {
    return GLASS_TAB_BAR_EXPANDED_HEIGHT + getGlassTabBarBottomOffset(bottomInset);
  }
  return getTabBarContentHeight(isTablet) + (bottomInset || TAB_BAR_FALLBACK_BOTTOM_PADDING);
}
