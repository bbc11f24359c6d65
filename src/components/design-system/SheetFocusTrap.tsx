/**
 * Stands in every bottom sheet, beside its content: in a browser it takes the keyboard into the sheet when
 * that opens, keeps it there, and gives it back afterwards. On the phone there is nothing to keep.
 */
export function SheetFocusTrap() {
  return null;
}
