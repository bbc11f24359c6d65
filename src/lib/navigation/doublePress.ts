export interface Press {
  x: number;
  y: number;
  /** When, in milliseconds since whatever moment. */
  at: number;
}

/** How soon the second half of a double press comes, and how far from the first. */
const SOON_MS = 400;
const NEAR = 30;

/**
 * Tells the second half of a double press that has led to another place with its first. It is not meant for what
 * stands there now.
 */
export function createDoublePressTracker() {
  let first: (Press & { place: string }) | undefined;
  return (press: Press, place: string): boolean => {
    const isSecond =
      first !== undefined &&
      first.place !== place &&
      press.at - first.at < SOON_MS &&
      Math.hypot(press.x - first.x, press.y - first.y) < NEAR;
    if (!isSecond) first = { ...press, place };
    return isSecond;
  };
}
