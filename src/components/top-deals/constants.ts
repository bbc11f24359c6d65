/** What events call the tab. */
export const TOP_TAB_SOURCE = 'todays_hot_deals';

export const TOP_DEALS_HEADER_SURFACE = '#F7F7F6';

export const TOP_DEALS_LAYOUT_DEBUG_COLORS = {
  safeArea: '#FDE047',
  itemTop: '#22C55E',
  itemBottom: '#EF4444',
  tabBarTop: '#D946EF',
} as const;
