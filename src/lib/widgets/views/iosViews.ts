import type { WidgetElement } from '@/lib/platform/widgetElements';

import {
  brand,
  column,
  dealsToShow,
  dealTiles,
  FILL,
  FLEXIBLE_SPACE,
  header,
  heroDeal,
  notice,
  row,
  spacer,
  type WidgetContent,
} from './parts';
import { TOP_PICKS_MEDIUM_LAYOUT, TOP_PICKS_SMALL_LAYOUT, WIDGET_COLORS as COLORS } from '../layout';

function EmptyStateIOS(content: WidgetContent): WidgetElement {
  const [title, message] = notice(content, 15);
  const style = { ...FILL, padding: 14, backgroundColor: COLORS.warm };
  return column(
    { style },
    brand(content),
    FLEXIBLE_SPACE,
    title,
    spacer({ height: 4 }),
    message,
    FLEXIBLE_SPACE,
  );
}

export function TopPicksSmallIOS(content: WidgetContent): WidgetElement {
  const { headerImageGap, imageSize, padding } = TOP_PICKS_SMALL_LAYOUT;
  const [deal] = dealsToShow(content);
  return deal
    ? heroDeal(content, deal, imageSize, headerImageGap, { padding, backgroundColor: COLORS.warm })
    : EmptyStateIOS(content);
}

export function TopPicksMediumIOS(content: WidgetContent): WidgetElement {
  const { headerContentGap, imageSize, itemGap, padding } = TOP_PICKS_MEDIUM_LAYOUT;
  if (dealsToShow(content).length === 0) return EmptyStateIOS(content);
  return column(
    { style: { ...FILL, padding, backgroundColor: COLORS.white } },
    header(content),
    spacer({ height: headerContentGap }),
    row({ style: { width: '100%' } }, ...dealTiles(content, imageSize, { paddingLeft: itemGap })),
  );
}
