import type { WidgetElement, WidgetStyle } from '@/lib/platform/widgetElements';

import {
  brand,
  type Child,
  column,
  dealsToShow,
  dealTiles,
  FILL,
  header,
  heroDeal,
  notice,
  row,
  spacer,
  type WidgetContent,
} from './parts';
import {
  ANDROID_HERO_LAYOUT,
  ANDROID_TOP_PICKS_LAYOUT,
  androidCardHeight,
  IOS_MEDIUM_ASPECT,
  IOS_SMALL_ASPECT,
  WIDGET_COLORS as COLORS,
} from '../layout';

const TOP_DEALS_LINK = 'korvanta://top';

const card = (style: WidgetStyle, ...children: Child[]) =>
  column(
    { style: FILL, centersVertically: true },
    column({ style: { width: '100%', ...style }, link: TOP_DEALS_LINK }, ...children),
  );

const EmptyStateAndroid = (content: WidgetContent, height: number) =>
  card(
    { height, padding: 14, borderRadius: ANDROID_TOP_PICKS_LAYOUT.cardRadius, backgroundColor: COLORS.warm },
    brand(content),
    spacer({ height: 8 }),
    ...notice(content, 14),
  );

/** Four by two cells: up to three ranked deals. */
export function TopPicksLargeAndroid(content: WidgetContent, width: number): WidgetElement {
  const { cardRadius, headerContentGap, imageSize, itemHorizontalPadding, minCardHeight, padding } =
    ANDROID_TOP_PICKS_LAYOUT;
  const height = androidCardHeight(width, IOS_MEDIUM_ASPECT, minCardHeight);
  if (dealsToShow(content).length === 0) return EmptyStateAndroid(content, height);
  return card(
    { height, padding, borderRadius: cardRadius, backgroundColor: COLORS.white },
    header(content),
    spacer({ height: headerContentGap }),
    row(
      { style: { width: '100%', flex: 1 }, centersVertically: true },
      ...dealTiles(content, imageSize, { paddingHorizontal: itemHorizontalPadding }),
    ),
  );
}

/** Two by two cells: the first deal. */
export function TopPicksHeroAndroid(content: WidgetContent, width: number): WidgetElement {
  const { cardRadius, imageSize, minCardHeight, padding } = ANDROID_HERO_LAYOUT;
  const height = androidCardHeight(width, IOS_SMALL_ASPECT, minCardHeight);
  const [deal] = dealsToShow(content);
  if (!deal) return EmptyStateAndroid(content, height);
  return card(
    { height, padding, borderRadius: cardRadius, backgroundColor: COLORS.warm },
    heroDeal(content, deal, imageSize, 8),
  );
}
