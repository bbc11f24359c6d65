import { changePlace, coverPlace } from '@/lib/navigation/doublePress';

import { holdPage } from './holdPage';
import type { SystemAlertButton, SystemAlertButtons, SystemAlertOptions } from './showSystemAlert';

export type { SystemAlertButton, SystemAlertButtons, SystemAlertOptions };

const STYLES = `
.system-alert { border: 0; border-radius: 24px; padding: 24px 24px 12px; margin: auto; box-sizing: border-box;
  width: min(340px, calc(100vw - 48px)); max-height: calc(100vh - 48px); overflow: auto; background: #fff; color: #11181c;
  font: 15px/22px PlusJakartaSans, system-ui, sans-serif; box-shadow: 0 12px 40px rgba(15, 23, 42, .24); }
.system-alert::backdrop { background: rgba(0, 0, 0, .45); }
.system-alert h2 { margin: 0 0 8px; font: 700 18px/25px PlusJakartaSansBold, system-ui, sans-serif; }
.system-alert p { margin: 0 0 8px; color: #4b5563; white-space: pre-line; overflow-wrap: anywhere; }
.system-alert div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 8px -12px 0; }
.system-alert button { min-width: 64px; min-height: 44px; padding: 8px 12px; border: 0; border-radius: 22px; cursor: pointer;
  background: none; color: #c2410c; font: 700 15px/20px PlusJakartaSansBold, system-ui, sans-serif; }
.system-alert button:hover { background: rgba(15, 23, 42, .06); }
.system-alert button:focus-visible { outline: 2px solid currentColor; outline-offset: -2px; }
.system-alert button[data-style=cancel] { color: #4b5563; }
.system-alert button[data-style=destructive] { color: #dc2626; }`;

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text: string) {
  const node = document.createElement(tag);
  node.textContent = text;
  return node;
}

function ensureStyles() {
  if (document.getElementById('system-alert-styles')) return;
  const style = element('style', STYLES);
  style.id = 'system-alert-styles';
  document.head.append(style);
}

/** The browser's twin of the phone's dialog: same buttons, same order, and it stays until it is answered. */
export function showSystemAlert(
  title: string,
  message?: string,
  buttons: SystemAlertButtons = [{ text: 'OK' }],
  { cancelable = false, onDismiss }: SystemAlertOptions = {},
): void {
  ensureStyles();
  const dialog = document.createElement('dialog');
  dialog.className = 'system-alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message || '');
  if (title) dialog.append(element('h2', title));
  if (message) dialog.append(element('p', message));

  const close = (then?: () => void) => {
    if (!dialog.isConnected) return;
    dialog.close();
    dialog.remove();
    letPageGo();
    changePlace();
    then?.();
  };

  const row = document.createElement('div');
  for (const button of buttons) {
    const node = element('button', button.text);
    node.type = 'button';
    node.dataset.style = button.style ?? 'default';
    node.addEventListener('click', () => close(button.onPress));
    row.append(node);
  }
  dialog.append(row);

  const leave = () => {
    if (cancelable) close(onDismiss);
  };
  dialog.addEventListener('click', (event) => {
    if (event.target === dialog && isBeside(dialog, event)) leave();
  });
  const goBack = () => {
    const cancel = buttons.find(({ style }) => style === 'cancel');
    if (cancel && !cancelable) close(cancel.onPress);
    else leave();
  };
  const letPageGo = holdPage({ onBack: goBack, onPageLeft: goBack });
  // Escape is answered when the key comes up, and kept from the page: what lies below also closes on it.
  // One that went down before the dialog came was meant for something else.
  let isEscapeDown = false;
  dialog.addEventListener('keydown', (event) => {
    isEscapeDown = event.key === 'Escape';
    if (isEscapeDown) event.preventDefault();
  });
  dialog.addEventListener('keyup', (event) => {
    event.stopPropagation();
    if (event.key === 'Escape' && isEscapeDown) goBack();
  });
  // The back gesture of a phone's browser. Done twice, it closes the dialog without asking.
  dialog.addEventListener('cancel', (event) => {
    event.preventDefault();
    leave();
  });
  dialog.addEventListener('close', () => {
    leave();
    if (dialog.isConnected) dialog.showModal();
  });

  document.body.append(dialog);
  dialog.showModal();
  coverPlace();
}

function isBeside(dialog: HTMLDialogElement, { clientX, clientY }: MouseEvent) {
  const box = dialog.getBoundingClientRect();
  return clientX < box.left || clientX > box.right || clientY < box.top || clientY > box.bottom;
}
