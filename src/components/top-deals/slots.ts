import type { ReactElement } from 'react';

/* Where other features take their place in the lists of top deals. An empty place is absent. */

/** A page between two deals. */
export interface CardBetweenDeals {
  /** Unique in its list. */
  key: string;
  /** The index of the deal that it follows. */
  position: number;
  render(itemHeight: number): ReactElement;
  /** Told each time the card comes into view. */
  onSeen(rowIndex: number): void;
}

const NO_CARDS: readonly CardBetweenDeals[] = [];

/** The cards of one list with so many deals; the same list until they change. */
export const useCardsBetweenDeals: (dealCount: number) => readonly CardBetweenDeals[] = () => NO_CARDS;

/** The developer's switch that marks the edges of every page. */
export const useTopDealsLayoutDebug: () => boolean = () => false;
