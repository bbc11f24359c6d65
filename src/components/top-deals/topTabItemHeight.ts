import { getTabBarContentHeight, TAB_BAR_FALLBACK_BOTTOM_PADDING } from '@/components/tab-bar/tabBarMetrics';

interface TopTabWindow {
  /** Of the area below the header; 0 until it has been measured. */
  listContainerHeight: number;
  windowHeight: number;
  insets: { top: number; bottom: number };
  isTablet?: boolean;
  sideNavigation?: boolean;
}

/** What the two rows of the header are taken to need before anything is measured. */
const HEADER_ALLOWANCE = 76 + 74;

/** How far a list runs on beneath the floating tab bar. */
export const getTabBarBand = (isTablet = false, sideNavigation = false): number =>
  sideNavigation ? 0 : getTabBarContentHeight(isTablet);

/** The height of one deal: all that lies between header and tab bar. */
export function getTopTabItemHeight({
  listContainerHeight,
  windowHeight,
  insets,
  isTablet,
  sideNavigation,
}: TopTabWindow): number {
  const guessed =
    windowHeight - insets.top - HEADER_ALLOWANCE - (insets.bottom || TAB_BAR_FALLBACK_BOTTOM_PADDING);
  const area = listContainerHeight > 0 ? listContainerHeight : guessed;
  return Math.max(0, area - getTabBarBand(isTablet, sideNavigation));
}
