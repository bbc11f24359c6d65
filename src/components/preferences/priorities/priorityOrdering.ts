import type { DealPriority } from '@/lib/preferences/dealPreferences';

export const PRIORITY_ROW_GAP = 14;

export type ByPriority = Record<DealPriority, number>;
type Order = readonly DealPriority[];

/** The order itself where the move cannot be made. */
export function movePriorityToIndex(order: Order, id: DealPriority, index: number): Order {
  'worklet';
  if (!order.includes(id) || index < 0 || index >= order.length) return order;
  const moved = order.filter((other) => other !== id);
  moved.splice(index, 0, id);
  return moved;
}

/** The top of each row. */
export function priorityPositions(order: Order, heights: ByPriority): ByPriority {
  'worklet';
  const positions = { price: 0, discount: 0, brands: 0 };
  let top = 0;
  for (const id of order) {
    positions[id] = top;
    top += heights[id] + PRIORITY_ROW_GAP;
  }
  return positions;
}

/** The slot whose middle is nearest to that of the dragged row; of two, the upper one. */
export function priorityDropIndex(
  top: number,
  id: DealPriority,
  selected: Order,
  heights: ByPriority,
): number {
  'worklet';
  const slots = priorityPositions(selected, heights);
  const middle = top + heights[id] / 2;
  const distances = selected.map((other) => Math.abs(slots[other] + heights[other] / 2 - middle));
  return Math.max(0, distances.indexOf(Math.min(...distances)));
}

/** From the top of the first row to the bottom of the last. */
export const heightOfRows = (order: Order, heights: ByPriority): number =>
  order.reduce((sum, id) => sum + heights[id], 0) + PRIORITY_ROW_GAP * (order.length - 1);
