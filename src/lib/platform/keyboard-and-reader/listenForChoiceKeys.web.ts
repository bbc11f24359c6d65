const CHOICES = ['checkbox', 'menuitem', 'option', 'radio', 'switch', 'tab'];

/** Of everything that can be pressed, only buttons and the browser's own fields know the space bar. */
export function listenForChoiceKeys(): void {
  document.addEventListener('keydown', (event) => {
    const { target } = event;
    if (event.key !== ' ' || event.defaultPrevented || !(target instanceof HTMLElement)) return;
    if (target.matches('button, input') || !CHOICES.includes(target.getAttribute('role') ?? '')) return;
    event.preventDefault();
    if (!event.repeat) target.click();
  });
}
