const LONGEST_TRAIL = 200;

/** What has had the focus, the latest first. */
let trail: HTMLElement[] = [];

const isInReach = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden="true"]');

/** Notes where the focus goes, until the answer is called. Not fields: they would bring up a phone's keyboard. */
export function followFocus(): () => void {
  function note({ target }: FocusEvent) {
    if (!(target instanceof HTMLElement) || target.matches('input, textarea')) return;
    const earlier = trail.filter((element) => element !== target && element.isConnected);
    trail = [target, ...earlier].slice(0, LONGEST_TRAIL);
  }
  document.addEventListener('focusin', note);
  return () => document.removeEventListener('focusin', note);
}

/** A browser drops the focus with the screen that held it. It goes to where it last was on the screen now shown. */
export function returnFocus(): void {
  const focused = document.activeElement;
  if (focused && focused !== document.body && isInReach(focused)) return;
  trail.find(isInReach)?.focus({ preventScroll: true });
}
