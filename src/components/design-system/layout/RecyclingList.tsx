import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';

import { ListCell, LONGEST_DRAW_DISTANCE } from './ListCell';

export type RecyclingListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** A long list that reuses its rows, in the cells and with the reach that suit the platform. */
export function RecyclingList<Item>({ drawDistance, ...props }: RecyclingListProps<Item>): ReactElement {
  return (
    <FlashList
      CellRendererComponent={ListCell}
      {...props}
      drawDistance={drawDistance && Math.min(drawDistance, LONGEST_DRAW_DISTANCE)}
    />
  );
}
