/**
 * Runs in the page: the controls that a finger could reach now, each with the point to press. Controls of one
 * `kind` do the same to different things, as the hearts of a list do.
 */
export function reachableControls() {
  const CONTROLS = `a[href], button, input, textarea, select, [tabindex="0"], [role=button], [role=link], [role=tab],
    [role=radio], [role=checkbox], [role=switch], [role=slider], [role=menuitem], [data-testid$=backdrop]`;
  const FIELDS = 'textarea, input:not([type=checkbox], [type=radio], [type=file], [type=range])';

  return [...document.querySelectorAll(CONTROLS)].flatMap((control) => {
    const box = control.getBoundingClientRect();
    const [left, right] = [Math.max(box.left, 0), Math.min(box.right, innerWidth)];
    const [top, bottom] = [Math.max(box.top, 0), Math.min(box.bottom, innerHeight)];
    if (right - left < 4 || bottom - top < 4 || control.matches(':disabled, [aria-disabled=true]')) return [];

    const x = (left + right) / 2;
    // A backdrop's middle lies under its sheet, a card's press target under its picture and texts.
    const y = [0.5, 0.05, 0.95]
      .map((share) => top + (bottom - top) * share)
      .find((height) => control.contains(document.elementFromPoint(x, height)));
    if (y === undefined) return [];

    const testID = control.dataset.testid ?? '';
    const label = (control.ariaLabel || control.placeholder || control.textContent).trim().slice(0, 40);
    const kind = testID.replace(/[^-]*\d.*/, '') || label.replace(/\d+/g, '').slice(0, 12);
    return [{ x, y, testID, label, kind, isField: control.matches(FIELDS) }];
  });
}

/** The address without what varies between two visits of one screen. */
export const screenOf = (address) =>
  new URL(address).pathname.replace(/\/(deal|article|posts|users|authors|forums)\/.+/, '/$1/…');
