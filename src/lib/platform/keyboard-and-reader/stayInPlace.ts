import { isRow } from './reusedRows';
import { STOPS } from './tabThroughRows';

function rowOf(element: HTMLElement | null): HTMLElement | null {
  while (element && !isRow(element)) element = element.parentElement;
  return element;
}

const stopsOf = (row: HTMLElement) => [...row.querySelectorAll<HTMLElement>(STOPS)];

function isInView(element: HTMLElement): boolean {
  const { top, bottom } = element.getBoundingClientRect();
  return bottom > 0 && top < window.innerHeight;
}

/**
 * A press can take its row out of a list, which then uses the row for another far away, and the focus with it. Call the
 * returned function while the press takes effect: it focuses the row that has moved up.
 */
export function stayInPlace(pressed: Element | null | undefined): () => void {
  const row = pressed instanceof HTMLElement ? rowOf(pressed) : null;
  if (!row) return () => {};
  const place = parseFloat(row.style.top);
  const stop = stopsOf(row).indexOf(pressed as HTMLElement);
  const distance = ({ style }: HTMLElement) => Math.abs(parseFloat(style.top) - place);

  return () => {
    if (document.activeElement !== pressed || distance(row) === 0 || isInView(row)) return;
    const rows = [...(row.parentElement?.children ?? [])] as HTMLElement[];
    const [next] = rows.filter(isRow).sort((one, other) => distance(one) - distance(other));
    if (next) stopsOf(next)[stop]?.focus({ preventScroll: true });
  };
}
