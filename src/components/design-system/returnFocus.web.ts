let wait: MutationObserver | undefined;

/**
 * For the press of a button that may be busy after it. The browser takes the focus from whatever is disabled; by
 * keyboard the button gets it back when it can be pressed again, unless the focus has moved on.
 */
export function returnFocus(): void {
  wait?.disconnect();
  const button = document.activeElement;
  if (!(button instanceof HTMLButtonElement) || !button.matches(':focus-visible')) return;
  // The button is taken from the mutation record: captured by this closure, it would keep its screen in memory.
  wait = new MutationObserver(([news], observer) => {
    const pressed = news?.target;
    if (!(pressed instanceof HTMLButtonElement) || pressed.disabled) return;
    observer.disconnect();
    // An open sheet takes the focus that its buttons lose.
    const giveBack = () =>
      document.activeElement?.contains(pressed) && pressed.focus({ preventScroll: true });
    const message = document.querySelector('dialog[open]');
    if (message) message.addEventListener('close', giveBack, { once: true });
    else giveBack();
  });
  wait.observe(button, { attributeFilter: ['disabled'] });
}
