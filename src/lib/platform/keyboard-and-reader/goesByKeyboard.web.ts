let goesByTab = false;

export const goesByKeyboard = (): boolean => goesByTab;

/** Runs from the start on: the code that guides the keyboard loads only after the first screen, and relies on this. */
export function noteKeyboardUse(): void {
  document.addEventListener('keydown', ({ key }) => (goesByTab ||= key === 'Tab'), true);
  document.addEventListener('pointerdown', () => (goesByTab = false), true);
}
