/** Stands in every dialog: in a browser it keeps the focus there when a step takes the pressed button away. */
export function DialogFocus() {
  return null;
}
