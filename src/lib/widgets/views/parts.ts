import type {
  WidgetContainer,
  WidgetElement,
  WidgetStyle,
  WidgetTextStyle,
} from '@/lib/platform/widgetElements';
import { formatPrice } from '@korvanta/utils/currency';

import RANK_MEDALS from './rankMedals.json';
import { TOP_PICKS_MEDIUM_LAYOUT, WIDGET_COLORS as COLORS } from '../layout';
import type { TopPicksWidgetPayload, WidgetDealV1 } from '../payload';
import type { WidgetImages } from '../widgetImages';
import type { TopPicksWidgetStrings } from '../widgetTexts';

/* What the widgets of both systems are put together from. */

export interface WidgetContent {
  payload: TopPicksWidgetPayload;
  strings: TopPicksWidgetStrings;
  images: WidgetImages;
  freshnessLabel?: string;
}

export type Child = WidgetElement | false | null | undefined;

const container =
  (kind: WidgetContainer['kind']) =>
  (options: Omit<WidgetContainer, 'kind' | 'children'>, ...children: Child[]): WidgetElement => ({
    kind,
    ...options,
    children: children.filter((child) => !!child),
  });

export const column = container('column');
export const row = container('row');
const box = container('box');
export const spacer = (style: WidgetStyle): WidgetElement => ({ kind: 'spacer', style });
export const text = (words: string, style: WidgetTextStyle, maxLines = 1): WidgetElement => ({
  kind: 'text',
  text: words,
  style,
  maxLines,
});

export const FILL: WidgetStyle = { width: '100%', height: '100%' };
export const FLEXIBLE_SPACE = spacer({ flex: 1 });

const line = (...children: Child[]) =>
  row({ style: { width: '100%' }, centersVertically: true }, ...children);

export const brand = ({ strings }: WidgetContent, fontSize = 15) =>
  text(strings.brand, { fontSize, fontWeight: 'bold', color: COLORS.brand });

export const header = (content: WidgetContent) =>
  line(
    brand(content),
    spacer({ width: 5 }),
    text(content.strings.title, { fontSize: 14, fontWeight: '600', color: COLORS.midGrey }),
    FLEXIBLE_SPACE,
    !!content.freshnessLabel && text(content.freshnessLabel, { fontSize: 9, color: COLORS.lightGrey }),
  );

/** None while the market changes, whatever the record lists. */
export const dealsToShow = ({ payload }: WidgetContent): WidgetDealV1[] =>
  payload.comingSoon ? [] : payload.deals.slice(0, TOP_PICKS_MEDIUM_LAYOUT.maxItems);

/** Why there are no deals to show. */
export function notice(
  { payload, strings }: WidgetContent,
  titleSize: number,
): [WidgetElement, WidgetElement] {
  const [title, message] = payload.comingSoon
    ? [strings.comingSoonTitle, strings.comingSoonMessage]
    : [strings.emptyTitle, strings.emptyMessage];
  return [
    text(title, { fontSize: titleSize, fontWeight: 'bold', color: COLORS.dark }, 2),
    text(message, { fontSize: 11, color: COLORS.midGrey }, 2),
  ];
}

/** A darker pill beneath it stands for its border. */
const discountPill = (percentage: number) =>
  box(
    { style: { padding: 1, borderRadius: 999, backgroundColor: COLORS.discountBorder } },
    box(
      {
        style: {
          paddingHorizontal: 8,
          paddingVertical: 3,
          borderRadius: 999,
          backgroundColor: COLORS.discount,
        },
      },
      text(`-${percentage}%`, { fontSize: 10, fontWeight: 'bold', color: COLORS.white }),
    ),
  );

function rankedPicture(
  { images }: WidgetContent,
  deal: WidgetDealV1,
  rank: number,
  side: number,
): WidgetElement {
  const square = { width: side, height: side };
  const style = { ...square, borderRadius: 12, backgroundColor: COLORS.placeholder };
  const [base64, medal] = [images[deal.key], RANK_MEDALS[rank - 1]];
  return box(
    { style: square },
    box(
      { style: square, alignsToEnd: true },
      base64 ? { kind: 'picture', base64, style } : box({ style }),
      !!deal.discountPercentage && discountPill(deal.discountPercentage),
    ),
    !!medal && { kind: 'picture', base64: medal, style: { width: 28, height: 36 } },
  );
}

/** The price, and the one before it where that was higher. */
function prices(
  { payload, strings }: WidgetContent,
  deal: WidgetDealV1,
  size: number,
  listSize: number,
): Child[] {
  const { currentPrice, listPrice } = deal;
  if (currentPrice === null) return [];
  const format = (amount: number) =>
    formatPrice(amount, deal.currency ?? payload.currencyCode, strings.locale);
  return [
    text(format(currentPrice), { fontSize: size, fontWeight: 'bold', color: COLORS.dark }),
    listPrice !== null &&
      listPrice > currentPrice &&
      text(format(listPrice), {
        fontSize: listSize,
        color: COLORS.lightGrey,
        textDecorationLine: 'line-through',
      }),
  ];
}

/** The deals side by side, each with an equal share of the width; all but the first keep `apart`. */
export const dealTiles = (content: WidgetContent, side: number, apart: WidgetStyle): WidgetElement[] =>
  dealsToShow(content).map((deal, place) =>
    column(
      { style: { flex: 1, ...(place > 0 && apart) } },
      column(
        { style: { width: '100%' }, centersHorizontally: true, link: deal.dealUrl },
        rankedPicture(content, deal, place + 1, side),
        spacer({ height: 2 }),
        ...prices(content, deal, 11, 9),
      ),
    ),
  );

/** One deal, large, over all the room that there is. */
export function heroDeal(
  content: WidgetContent,
  deal: WidgetDealV1,
  side: number,
  gap: number,
  style?: WidgetStyle,
): WidgetElement {
  const [price, listPrice] = prices(content, deal, 16, 11);
  return column(
    { style: { ...FILL, ...style }, link: deal.dealUrl },
    brand(content, 14),
    spacer({ height: gap }),
    line(FLEXIBLE_SPACE, rankedPicture(content, deal, 1, side), FLEXIBLE_SPACE),
    FLEXIBLE_SPACE,
    line(price, listPrice && spacer({ width: 5 }), listPrice),
  );
}
