import { toast, Toaster } from 'sonner-native';

import { announceLive } from './keyboard-and-reader/announceLive';
import { presentersOf, type ToastHostProps, type ToastOptions } from './toastPresenters';

export type { ToastHostProps, ToastOptions };

type Show = typeof toast.success;
const heard =
  (show: Show): Show =>
  (message, options) => {
    announceLive(message);
    return show(message, options);
  };

export const toastPresenters = presentersOf(
  Object.assign(heard(toast), {
    success: heard(toast.success),
    error: heard(toast.error),
    dismiss: toast.dismiss,
  }),
);

const FONT = { fontFamily: 'PlusJakartaSansSemiBold' } as const;
const BUTTON = { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center', borderRadius: 22 } as const;

/** Draws all toasts. Mount it once, at the root. */
export function ToastHost({ label: _label, topInset, ...props }: ToastHostProps) {
  return (
    <Toaster
      {...props}
      // Moves only what stands at the top: the rest is held by its foot.
      positionerStyle={{ marginTop: topInset }}
      maxFontSizeMultiplier={1.3}
      toastOptions={{ titleStyle: FONT, actionButtonStyle: BUTTON, actionButtonTextStyle: FONT }}
    />
  );
}
