import { toast, Toaster } from 'sonner';

import type { ToastHostProps, ToastOptions } from './toasts';

export type { ToastHostProps, ToastOptions };

type Present = (message: string, options: ToastOptions) => void;

/** A pressed action runs once, and takes its toast away. */
function presentWith(present: typeof toast.success): Present {
  return (message, { action, ...options }) => {
    let pressed = false;
    present(message, {
      ...options,
      ...(action && {
        action: {
          label: action.label,
          onClick: () => {
            if (pressed) return;
            pressed = true;
            action.onPress();
          },
        },
      }),
    });
  };
}

export const toastPresenters: Record<'success' | 'error' | 'neutral', Present> = {
  success: presentWith(toast.success),
  error: presentWith(toast.error),
  neutral: presentWith(toast),
};

/** Draws all toasts; mounted once, at the root. */
export function ToastHost({ offset, ...props }: ToastHostProps) {
  return (
    <Toaster
      {...props}
      offset={offset}
      mobileOffset={{ bottom: offset, top: offset }}
      toastOptions={{ style: TOAST }}
    />
  );
}

const TOAST = {
  fontFamily: 'PlusJakartaSansSemiBold, system-ui, sans-serif',
  fontSize: 14,
  borderRadius: 16,
};
