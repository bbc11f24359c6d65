export interface Press {
  x: number;
  y: number;
  /** When, in milliseconds since whatever moment. */
  at: number;
}

/** How soon the second half of a double press comes, and how far from the first. */
export const DOUBLE_PRESS_MS = 350;
const NEAR = 30;

let uncovered = 0;

/** For what leaves with a press while the address stays, as a toast: what lies beneath is another place too. */
export const uncoverPlace = () => void (uncovered += 1);

let first: (Press & { place: string }) | undefined;

/** For what stays where it is while the screen changes, as a tab: the next press on it is meant. */
export const forgetPress = () => void (first = undefined);

/**
 * Whether this is the second half of a double press that has led to another place with its first. It is not meant for
 * what stands there now.
 */
export function isSecondHalf(press: Press, screen: string): boolean {
  const place = `${screen} ${uncovered}`;
  const isSecond =
    first !== undefined &&
    first.place !== place &&
    press.at - first.at < DOUBLE_PRESS_MS &&
    Math.hypot(press.x - first.x, press.y - first.y) < NEAR;
  if (!isSecond) first = { ...press, place };
  return isSecond;
}
