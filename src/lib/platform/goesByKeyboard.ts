let goesByTab = false;

/** Whether the shopper moves by Tab just now; phones never say so. */
export const goesByKeyboard = (): boolean => goesByTab;

export function setGoesByKeyboard(goes: boolean): void {
  goesByTab = goes;
}
