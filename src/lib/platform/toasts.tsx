import { toast, Toaster } from 'sonner-native';

import { presentersOf, type ToastHostProps, type ToastOptions } from './toastPresenters';

export type { ToastHostProps, ToastOptions };

export const toastPresenters = presentersOf(toast);

const FONT = { fontFamily: 'PlusJakartaSansSemiBold' } as const;
const BUTTON = { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center', borderRadius: 22 } as const;

/** Draws all toasts; mounted once, at the root. */
export function ToastHost({ label: _label, ...props }: ToastHostProps) {
  return (
    <Toaster
      {...props}
      maxFontSizeMultiplier={1.3}
      toastOptions={{ titleStyle: FONT, actionButtonStyle: BUTTON, actionButtonTextStyle: FONT }}
    />
  );
}
