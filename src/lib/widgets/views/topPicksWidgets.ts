import type { WidgetElement, WidgetSize } from '@/lib/platform/widgetElements';

import { TopPicksHeroAndroid, TopPicksLargeAndroid } from './androidViews';
import type { WidgetContent } from './parts';
import { ANDROID_WIDGET_NAMES, ANDROID_WIDGET_RENDER_SIZES } from '../layout';

/** A widget as `app.config.ts` declares it, and how it looks at each size that the system gives it. */
export interface TopPicksWidget {
  name: string;
  forms: { size: WidgetSize; draw: (content: WidgetContent, width: number) => WidgetElement }[];
}

export const TOP_PICKS_WIDGETS: readonly TopPicksWidget[] = [
  {
    name: ANDROID_WIDGET_NAMES.topPicks,
    forms: [{ size: ANDROID_WIDGET_RENDER_SIZES.topPicks, draw: TopPicksLargeAndroid }],
  },
  {
    name: ANDROID_WIDGET_NAMES.hero,
    forms: [{ size: ANDROID_WIDGET_RENDER_SIZES.hero, draw: TopPicksHeroAndroid }],
  },
];
