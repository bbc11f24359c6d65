import { barShape, pillShape, scrubPosition } from './geometry';

const BAR = { isRail: false, width: 392, tabCount: 4 };
const RAIL = { isRail: true, width: 64, tabCount: 4 };

test('minimized, the bar is lower and narrower, and a spring cannot take it further', () => {
  expect(barShape(BAR, 0)).toEqual({ height: 52, margin: 12, radius: 26, slot: 90 });
  expect(barShape(BAR, 1.2)).toEqual({ height: 40, margin: 46, radius: 20, slot: 73 });
  expect(pillShape(BAR, 1, 2)).toEqual({ height: 35, width: 73, x: 150, y: 2.5 });
});

test('the rail never minimizes', () => {
  expect(barShape(RAIL, 1)).toEqual({ height: 216, margin: 4, radius: 28, slot: 52 });
  expect(pillShape(RAIL, 1, 2)).toEqual({ height: 46, width: 48, x: 4, y: 111 });
});

test.each([
  [-50, 0],
  [139, 1],
  [184, 1.5],
  [900, 3],
])('a finger at %d is at tab %d', (distance, position) =>
  expect(scrubPosition(BAR, 0, distance)).toBe(position),
);
