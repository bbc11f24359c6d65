export interface Press {
  x: number;
  y: number;
  /** When the finger came down, in milliseconds. */
  at: number;
}

/** How soon the second half of a double press comes, and how far from the first. */
export const DOUBLE_PRESS_MS = 350;
const NEAR = 30;

let place = 0;
/** Until then nobody can have read the newest sheet or dialog. */
let unreadUntil = 0;

/**
 * To be called when something else comes to stand where the shopper has just pressed: in the handler of the press, or
 * through `useNewPlace`.
 */
export const changePlace = () => void (place += 1);

/** To be called when a sheet or dialog has been drawn, which on a slow phone can be long after the press for it. */
export function coverPlace(): void {
  changePlace();
  unreadUntil = performance.now() + DOUBLE_PRESS_MS;
}

let first: (Press & { place: number }) | undefined;

/** To be called by what stays in place while the screen changes, such as a tab: a second press on it is meant. */
export const forgetPress = () => void (first = undefined);

/**
 * Whether this is the second half of a double press that has led to another place with its first. It is not meant for
 * what stands there now. A phone's script can hear of it late: that is `heardAt`, as `performance.now()` counts.
 */
export function isSecondHalf(press: Press, heardAt = press.at): boolean {
  const isSecond =
    first !== undefined &&
    first.place !== place &&
    (press.at < first.at + DOUBLE_PRESS_MS || heardAt < unreadUntil) &&
    Math.hypot(press.x - first.x, press.y - first.y) < NEAR;
  if (!isSecond) first = { ...press, place };
  return isSecond;
}
