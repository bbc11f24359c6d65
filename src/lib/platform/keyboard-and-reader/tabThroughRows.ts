import { isSeen } from './inSight';
import { byPlace, isRow } from './reusedRows';

export const STOPS = 'a[href], button, input, textarea, select, [tabindex]';

const isStop = (element: HTMLElement) =>
  element.tabIndex >= 0 &&
  !element.matches(':disabled') &&
  !element.closest('[inert]') &&
  element.getClientRects().length > 0 &&
  getComputedStyle(element).visibility === 'visible';

function inShownOrder(parent: Element): HTMLElement[] {
  const children = [...parent.children].filter((child) => child instanceof HTMLElement);
  if (children.every(isRow)) children.sort(byPlace);
  return children.flatMap((child) => [child, ...inShownOrder(child)]);
}

/** Where the keyboard enters a list that has been scrolled. */
export const firstSeenStop = (list: Element): HTMLElement | undefined =>
  inShownOrder(list).find((element) => element.matches(STOPS) && isStop(element) && isSeen(element));

/** From a bar over a scrolled list, the first of the list's rows would lead back to its top. */
function skipUnseen(focused: HTMLElement, ahead: HTMLElement[]): HTMLElement | undefined {
  const [next] = ahead;
  const isAbove = !!next && next.getBoundingClientRect().bottom <= 0 && isSeen(focused);
  return (isAbove && ahead.find(isSeen)) || next;
}

/** Reused rows keep their old place in the document, so the browser's Tab would circle among the same few. */
export function tabThroughRows(event: KeyboardEvent): void {
  const focused = document.activeElement as HTMLElement;
  const scope = focused.closest('[aria-modal="true"], dialog') ?? document.body;
  const counts = (element: HTMLElement) => element === focused || (element.matches(STOPS) && isStop(element));
  const written = [...scope.querySelectorAll<HTMLElement>(STOPS)].filter(counts);
  if (!written.includes(focused)) return;

  const shown = inShownOrder(scope).filter(counts);
  const way = event.shiftKey ? -1 : 1;
  const place = shown.indexOf(focused);
  // A dialog's keyboard comes round, and leads through all of its form each time.
  const maySkip = !event.shiftKey && scope === document.body;
  const next = maySkip ? skipUnseen(focused, shown.slice(place + 1)) : shown[place + way];
  if (next === written[written.indexOf(focused) + way]) return;
  // After the last row, Tab goes on from the end of the document.
  if (!next) return written.at(event.shiftKey ? 0 : -1)?.focus({ preventScroll: true });
  event.preventDefault();
  event.stopPropagation();
  next.focus();
}
