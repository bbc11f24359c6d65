const LONGEST_TRAIL = 200;

/**
 * The elements that have had the focus, the latest first. Weak references, so that no closed screen stays in memory.
 */
let trail: WeakRef<HTMLElement>[] = [];

const elementsOfTrail = () => trail.flatMap((element) => element.deref() ?? []);

const isInReach = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden="true"]');

function hasFocus(): boolean {
  const focused = document.activeElement;
  return !!focused && focused !== document.body && isInReach(focused);
}

/**
 * Notes which controls get the focus; call the returned function to stop. Text fields are left out: focused again, they
 * would bring up a phone's keyboard.
 */
export function followFocus(): () => void {
  function note({ target }: { target: EventTarget | null }) {
    if (!(target instanceof HTMLElement) || target.matches('input, textarea')) return;
    const earlier = elementsOfTrail().filter((element) => element !== target && element.isConnected);
    trail = [target, ...earlier].slice(0, LONGEST_TRAIL).map((element) => new WeakRef(element));
  }
  if (hasFocus()) note({ target: document.activeElement });
  document.addEventListener('focusin', note);
  return () => document.removeEventListener('focusin', note);
}

/** What has the focus, or will get it back from the dialogs over it. */
export function focusOfScreen(): Element | null | undefined {
  const isInDialog = (element: Element | null) => element?.closest('[aria-modal="true"], dialog');
  const focused = document.activeElement;
  return isInDialog(focused) ? elementsOfTrail().find((element) => !isInDialog(element)) : focused;
}

/** The app's own tabs stay in reach of every screen. */
const isOnScreen = (element: HTMLElement) =>
  isInReach(element) && !element.matches('[role="tab"][data-testid$="-tab"]');

/** A browser drops the focus with the screen that held it. */
export function returnFocus(): void {
  if (!hasFocus()) elementsOfTrail().find(isOnScreen)?.focus({ preventScroll: true });
}

/** Where a screen that is new to the shopper begins: at its heading if that stands at the top, else its first control. */
function startOfScreen(): HTMLElement | undefined {
  const top = [
    ...document.querySelectorAll<HTMLElement>('#root :is([role="heading"], [tabindex="0"], input)'),
  ]
    .filter((element) => !element.closest('[role="tablist"]') && isInReach(element))
    .slice(0, 3);
  const heading = top.find(({ role }) => role === 'heading');
  if (!heading) return top[0];
  heading.tabIndex = -1;
  heading.style.outline = 'none';
  return heading;
}

/**
 * Like `returnFocus`, but a screen that never had the focus gets it too, which tells a reader that it has come.
 * A field that Enter has only put its keyboard away for keeps it, and a button that is only busy gets it back.
 */
export function placeFocus(pressed?: Element | null, mayBeBusy = false): void {
  if (hasFocus() || document.querySelector('dialog[open]')) return;
  // A dialog looks after itself, unless its step changed while a system question lay over it.
  const dialog = [...document.querySelectorAll<HTMLElement>('[aria-modal="true"]')].at(-1);
  const field = pressed instanceof HTMLInputElement && isInReach(pressed) ? pressed : undefined;
  const takesFocus = (element: HTMLElement) =>
    isOnScreen(element) && (mayBeBusy || !element.matches(':disabled'));
  (dialog ?? field ?? elementsOfTrail().find(takesFocus) ?? startOfScreen())?.focus({
    preventScroll: true,
  });
}
