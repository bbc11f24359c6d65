export interface Press {
  x: number;
  y: number;
  /** When the finger came down, in milliseconds. */
  at: number;
}

/** How soon the second half of a double press comes, and how far from the first. */
export const DOUBLE_PRESS_MS = 350;
const NEAR = 30;
/** Sooner after a page has come, nobody can have pressed because of what they see there. */
const REACTION_MS = 250;

let place = 0;
/** Until then nobody can have read the newest page, sheet or dialog. */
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

/**
 * Calls `arrive` for what has just come, and again with the next frame: a slow phone draws it later, and a browser in the
 * background only once the shopper is back. Returns what ends that.
 */
export function asItArrives(arrive: () => void): () => void {
  arrive();
  const frame = requestAnimationFrame(arrive);
  return () => cancelAnimationFrame(frame);
}

let first: (Press & { place: number; heardAt: number }) | undefined;

/**
 * To be called when another page has come, which on a slow phone can be long after the press for it. The one beneath a
 * sheet was there before: the sheet has already told of its leaving.
 */
export function changePage(): void {
  const isAnswer = first?.place === place;
  changePlace();
  if (isAnswer) asItArrives(() => void (unreadUntil = performance.now() + REACTION_MS));
}

/** To be called by what stays in place while the screen changes, such as a tab: a second press on it is meant. */
export const forgetPress = () => void (first = undefined);

/**
 * Whether this is the second half of a double press that has led to another place with its first. It is not meant for
 * what stands there now. A busy phone hears of the first one late, and shows nothing until then. Phones give touches a
 * clock of their own: there, `heardAt` is when the script heard of this one, as `performance.now()` counts.
 */
export function isSecondHalf(press: Press, heardAt = press.at): boolean {
  const isSecond =
    first !== undefined &&
    first.place !== place &&
    (press.at < first.at + DOUBLE_PRESS_MS ||
      heardAt < Math.max(first.heardAt + DOUBLE_PRESS_MS, unreadUntil)) &&
    Math.hypot(press.x - first.x, press.y - first.y) < NEAR;
  if (!isSecond) first = { ...press, place, heardAt: performance.now() };
  return isSecond;
}
