import { TopPicksMediumIOS, TopPicksSmallIOS } from './iosViews';
import type { TopPicksWidget } from './topPicksWidgets';
import { IOS_FAMILY_SIZES, IOS_WIDGET_NAME } from '../layout';

export const TOP_PICKS_WIDGETS: readonly TopPicksWidget[] = [
  {
    name: IOS_WIDGET_NAME,
    forms: [
      { size: IOS_FAMILY_SIZES.small, draw: TopPicksSmallIOS },
      { size: IOS_FAMILY_SIZES.medium, draw: TopPicksMediumIOS },
    ],
  },
];
