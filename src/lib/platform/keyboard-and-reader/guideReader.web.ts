import { byPlace, isRow, MAYBE_ROWS } from './reusedRows';

const REST_MS = 400;
const UNNAMED_DRAWINGS = 'svg:not([aria-hidden], [aria-label], [aria-labelledby], [role])';

let namedRows = 0;

/** A screen reader in a browser reads out each drawing without a name as "image". */
function hideDecoration() {
  for (const drawing of document.querySelectorAll(UNNAMED_DRAWINGS)) {
    if (!drawing.textContent) drawing.setAttribute('aria-hidden', 'true');
  }
}

/** Reused rows keep their old place in the document, which is React's to change. So the list tells their order. */
function tellOrder(list: HTMLElement, rows: HTMLElement[]) {
  const shown = [...rows].sort(byPlace);
  if (shown.every((row, place) => row === rows[place])) return list.removeAttribute('aria-owns');
  const order = shown.map((row) => (row.id ||= `reused-row-${++namedRows}`)).join(' ');
  if (list.getAttribute('aria-owns') !== order) list.setAttribute('aria-owns', order);
}

/**
 * Has screen readers meet rows in the order shown, and no decoration. Call the returned function to stop. The work
 * waits until the page rests, and from the first change until then nothing is observed.
 */
export function guideReader(): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let hasScrolled = false;
  const changes = new MutationObserver(awaitRest);

  function awaitRest() {
    changes.disconnect();
    hasScrolled = false;
    timer = setTimeout(() => (hasScrolled ? awaitRest() : tidy()), REST_MS);
  }

  function tidy() {
    hideDecoration();
    const found = [...document.querySelectorAll<HTMLElement>(MAYBE_ROWS)].filter(isRow);
    for (const list of new Set(found.map((row) => row.parentElement!))) {
      const rows = found.filter((row) => row.parentElement === list);
      if (rows.length === list.childElementCount) tellOrder(list, rows);
    }
    for (const row of found) changes.observe(row, { attributeFilter: ['style'] });
    changes.observe(document.body, { childList: true, subtree: true });
  }

  function onScroll() {
    hasScrolled = true;
  }

  awaitRest();
  document.addEventListener('scroll', onScroll, { capture: true, passive: true });
  return () => {
    clearTimeout(timer);
    changes.disconnect();
    document.removeEventListener('scroll', onScroll, true);
  };
}
