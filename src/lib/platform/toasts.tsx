import { toast, Toaster } from 'sonner-native';

export interface ToastOptions {
  /** Milliseconds. */
  duration?: number;
  position?: 'top-center' | 'bottom-center';
  action?: { label: string; onPress: () => void };
}

export interface ToastHostProps {
  /** Distance from the edge of the screen, in points. */
  offset: number;
  position: 'top-center' | 'bottom-center';
  theme: 'light';
}

type Present = (message: string, options: ToastOptions) => void;

/** A pressed action runs once, and takes its toast away. */
function presentWith(present: typeof toast.success): Present {
  return (message, { action, ...options }) => {
    let pressed = false;
    const id = present(message, {
      ...options,
      ...(action && {
        action: {
          label: action.label,
          onClick: () => {
            if (pressed) return;
            pressed = true;
            toast.dismiss(id);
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

const FONT = { fontFamily: 'PlusJakartaSansSemiBold' } as const;
const BUTTON = { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center', borderRadius: 22 } as const;

/** Draws all toasts; mounted once, at the root. */
export function ToastHost(props: ToastHostProps) {
  return (
    <Toaster
      {...props}
      toastOptions={{ titleStyle: FONT, actionButtonStyle: BUTTON, actionButtonTextStyle: FONT }}
    />
  );
}
