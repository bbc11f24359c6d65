import type { ReactElement } from 'react';

/** A card between two deals, ready to stand in any list. */
export interface FeedCardRow {
  _type: 'card';
  key: string;
  /** The index of the deal that it follows. */
  position: number;
  /** The card in its frame. */
  element: ReactElement;
  /** May be called any number of times. */
  onSeen(): void;
}

export const NO_CARDS: readonly FeedCardRow[] = [];

export function withCards<Row>(
  dealRows: readonly Row[],
  cards: readonly FeedCardRow[],
): (Row | FeedCardRow)[] {
  const rows: (Row | FeedCardRow)[] = [...dealRows];
  for (const card of [...cards].reverse()) {
    if (card.position < dealRows.length) rows.splice(card.position + 1, 0, card);
  }
  return rows;
}

/** For a list's `onViewableItemsChanged`. */
export function countSeenCards({
  viewableItems,
}: {
  viewableItems: readonly { item?: { _type: string } | null }[];
}): void {
  for (const { item } of viewableItems) if (item?._type === 'card') (item as FeedCardRow).onSeen();
}

/** A card counts when half of it is seen, unless its feed says otherwise. */
export const CARD_VIEWABILITY = { itemVisiblePercentThreshold: 50 };
