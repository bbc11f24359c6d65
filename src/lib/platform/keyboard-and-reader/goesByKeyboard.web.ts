let goesByTab = false;

export const goesByKeyboard = (): boolean => goesByTab;

/** From the start on: what guides the keyboard arrives only after the first screen, and goes by this. */
export function noteKeyboardUse(): void {
  document.addEventListener('keydown', ({ key }) => (goesByTab ||= key === 'Tab'), true);
  document.addEventListener('pointerdown', () => (goesByTab = false), true);
}
