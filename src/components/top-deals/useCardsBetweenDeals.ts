import { createElement, type ReactElement } from 'react';
import { View } from 'react-native';

import { useFeedCards } from '@/components/interstitials/useFeedCards';

/** A page between two deals. */
export interface CardBetweenDeals {
  /** Unique in its list. */
  key: string;
  /** The index of the deal that it follows. */
  position: number;
  render(itemHeight: number): ReactElement;
  /** Called each time the card comes into view. */
  onSeen(rowIndex: number): void;
}

/** The cards of one list with so many deals; the same list until they change. */
export const useCardsBetweenDeals = (dealCount: number): readonly CardBetweenDeals[] =>
  useFeedCards({ section: 'mobile:top50', dealCount, withMembership: true }).map(({ element, ...card }) => ({
    ...card,
    render: (height) => createElement(View, { style: { height } }, element),
  }));
