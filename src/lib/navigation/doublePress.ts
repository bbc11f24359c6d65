export interface Press {
  x: number;
  y: number;
  /** Time in milliseconds; only the difference between two presses matters. */
  at: number;
}

/** How soon the second half of a double press comes, and how far from the first. */
export const DOUBLE_PRESS_MS = 350;
const NEAR = 30;

let uncovered = 0;

/**
 * To be called when a press closes something without a change of address, such as a toast: a second press would hit
 * what lies beneath.
 */
export const uncoverPlace = () => void (uncovered += 1);

let first: (Press & { place: string }) | undefined;

/** To be called by what stays in place while the screen changes, such as a tab: a second press on it is meant. */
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
