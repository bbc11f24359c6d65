import { toast, Toaster } from 'sonner';

import { goesByKeyboard } from './keyboard-and-reader/goesByKeyboard';
import { presentersOf, type ToastHostProps, type ToastOptions } from './toastPresenters';

export const toastPresenters = presentersOf(toast);

const TIME_BY_KEYBOARD_MS = 20_000;

/** Gives keyboard users more time: they have to reach the message's button before it disappears. */
export const inTime = (options: ToastOptions): ToastOptions =>
  options.action && goesByKeyboard() ? { ...options, duration: TIME_BY_KEYBOARD_MS } : options;

/** Draws all toasts; mounted once, at the root. */
export function ToastHost({ offset, topInset = 0, label, ...props }: ToastHostProps) {
  const offsets = { bottom: offset, top: topInset + offset };
  return (
    <>
      <style>{STYLES}</style>
      <Toaster {...props} customAriaLabel={label} offset={offsets} mobileOffset={offsets} />
    </>
  );
}

/**
 * The app's type and corners, the phone's colours for outcomes, and buttons wide enough for a finger.
 * A button that would leave the text less than half the width goes below it.
 */
const STYLES = `
[data-sonner-toaster] [data-sonner-toast][data-styled=true] {
  font: 14px/20px PlusJakartaSansSemiBold, system-ui, sans-serif; border-radius: 16px; }
[data-sonner-toaster] [data-sonner-toast][data-styled=true]:has([data-button]) {
  flex-wrap: wrap; row-gap: 16px; }
[data-sonner-toaster] [data-sonner-toast]:has([data-button]) [data-content] { flex: 1 1 50%; }
[data-sonner-toaster] [data-sonner-toast][data-type=success] [data-icon] { color: #3c8643; }
[data-sonner-toaster] [data-sonner-toast][data-type=error] [data-icon] { color: #dc2626; }
[data-sonner-toaster] [data-sonner-toast][data-styled=true] [data-button] {
  height: 44px; margin: -8px -6px -8px auto; padding: 0 16px; border-radius: 22px; font: inherit; }`;
