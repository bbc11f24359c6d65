type BackListener = { onBack: () => boolean };

let listeners: BackListener[] = [];

// On the window and on key-up: an open modal listens on the document and keeps the key from getting here.
function handleKeyUp(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
  // An open dialog gets the key, also while the focus is on the browser's own controls.
  if (document.querySelector('dialog[open]')) return;
  [...listeners].reverse().some(({ onBack }) => onBack());
}

/** A page cannot close its own tab. */
export const leaveApp = (): void => {};

/** In the browser the Escape key stands for the back button. */
export function addBackListener(onBack: () => boolean): () => void {
  const listener = { onBack };
  if (listeners.length === 0) window.addEventListener('keyup', handleKeyUp);
  listeners = [...listeners, listener];
  return () => {
    if (!listeners.includes(listener)) return;
    listeners = listeners.filter((other) => other !== listener);
    if (listeners.length === 0) window.removeEventListener('keyup', handleKeyUp);
  };
}
