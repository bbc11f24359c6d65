/* The measures on which the home tab's header, list, rail and shelves agree, in points. */

export const HOME_SHELF_GAP = 0;
export const HOME_HEADER_TO_HERO_GAP = 2;
export const HOME_SEARCH_TO_QUICK_ACTIONS_GAP = 2;
export const HOME_HERO_TO_FIRST_SHELF_GAP = 0;
export const HOME_SEARCH_ROW_HEIGHT = 52;
export const HOME_QUICK_ACTIONS_HEIGHT = 48;
export const HOME_REFRESH_ROW_HEIGHT = 62;
export const HOME_LIST_RENDER_AHEAD_VIEWPORTS = 2;
export const HOME_LIST_PREFETCH_VIEWPORTS = 3;
export const HOME_REFRESH_INDICATOR_TOP_INSET = 110;
export const HOME_INITIAL_CONTENT_INSET = 49;
export const HOME_GUTTER = 14;
/** How far a pinned backdrop reaches below its controls. */
export const HOME_GLASS_BLEED = 44;

export const getHomeListDrawDistance = (viewportHeight: number): number =>
  Math.max(viewportHeight, 0) * HOME_LIST_RENDER_AHEAD_VIEWPORTS;

/** Below the search row, for which the list makes room by itself. */
export const getHomeContentTopInset = (isRefreshing: boolean, hasQuickActions = true): number =>
  (hasQuickActions ? HOME_INITIAL_CONTENT_INSET : 0) +
  HOME_SEARCH_TO_QUICK_ACTIONS_GAP +
  (isRefreshing ? HOME_REFRESH_ROW_HEIGHT : 0);

export const getHomeRefreshIndicatorTopInset = (hasQuickActions: boolean): number =>
  hasQuickActions ? HOME_REFRESH_INDICATOR_TOP_INSET : 60;

export const getHomeHeaderAmbientBottomInset = (platform: string): number =>
  platform === 'android' ? 28 : 0;

export const shouldKeepHomeHeaderBackdropVisible = (platform: string): boolean => platform === 'android';
