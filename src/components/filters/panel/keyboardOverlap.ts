/** Between the field and what covers the panel below it. */
const CLEARANCE = 48;

/** How far the panel must scroll on to show a field above keyboard and footer. All in the window's points. */
export const keyboardOverlap = (
  field: { top: number; height: number },
  keyboardTop: number,
  footerHeight: number,
) => Math.max(field.top + field.height + CLEARANCE - keyboardTop + footerHeight, 0);
