/** Matches every row, and little else. */
export const MAYBE_ROWS = '[style*="position: absolute"][style*="flex-direction"]';

/** A recycling list places each of its rows by hand. */
export const isRow = ({ style }: HTMLElement) =>
  style.position === 'absolute' && !!style.flexDirection && !!style.top && !!style.left;

/** From the top, then from the left. It asks the browser for no layout. */
export const byPlace = ({ style: a }: HTMLElement, { style: b }: HTMLElement) =>
  parseFloat(a.top) - parseFloat(b.top) || parseFloat(a.left) - parseFloat(b.left);
