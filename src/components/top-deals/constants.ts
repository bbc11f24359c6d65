import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
/** What events call the tab. */
export const TOP_TAB_SOURCE = 'todays_hot_deals';

export const TOP_DEALS_HEADER_SURFACE = greys.page;

export const TOP_DEALS_LAYOUT_DEBUG_COLORS = {
  safeArea: '#FDE047',
  itemTop: '#22C55E',
  itemBottom: tints.brightRed,
  tabBarTop: '#D946EF',
} as const;
