export interface Point {
  x: number;
  y: number;
}

const WINDOW_MS = 250;
const MOST_APART = 48;
const MOST_TRAVEL = 16;
const REPEAT_MS = 350;

const distance = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y);

/** Tells a double tap from the touches on a view, without taking any of them away from what lies within it. */
export function createDoubleTapTracker(on: { secondTouch(): void; doubleTap(point: Point): void }) {
  let last: { point: Point; time: number; isSecond: boolean } | undefined;
  let acceptedAt = -Infinity;

  function cancel() {
    last = undefined;
  }

  return {
    cancel,
    down(point: Point, time: number) {
      const isSecond = !!last && time - last.time < WINDOW_MS && distance(point, last.point) < MOST_APART;
      last = { point, time, isSecond };
      if (isSecond) on.secondTouch();
    },
    move(point: Point) {
      if (last && distance(point, last.point) > MOST_TRAVEL) cancel();
    },
    /** Only now is it certain that the second touch is not the start of a swipe. */
    up() {
      if (!last?.isSecond) return;
      const { point, time } = last;
      cancel();
      if (time - acceptedAt < REPEAT_MS) return;
      acceptedAt = time;
      on.doubleTap(point);
    },
  };
}

export type DoubleTapTracker = ReturnType<typeof createDoubleTapTracker>;
