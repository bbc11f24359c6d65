import type { TextStyle } from 'react-native';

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
/** Points times letters that fit into a fifth of a small phone's width, where the letters stand close together. */
const LABEL_ROOM = 140;
const SMALL_PHONE_WIDTH = 360;
const ROOM_FOR_USUAL_LETTERS = 1.05;

/** One look for all labels of the bar: smaller or closer than usual where the longest, as in Spanish, would not fit. */
export function getTabLabelStyle(labels: readonly string[], windowWidth: number): TextStyle | undefined {
  const room = (LABEL_ROOM * windowWidth) / SMALL_PHONE_WIDTH;
  const size = Math.min(...labels.map((label) => room / label.length));
  if (size >= TAB_LABEL_SIZE * ROOM_FOR_USUAL_LETTERS) return undefined;
  return { fontSize: Math.min(size, TAB_LABEL_SIZE), letterSpacing: -0.3 };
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
