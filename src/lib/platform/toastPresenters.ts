import { changePlace } from '@/lib/navigation/doublePress';
import { forgetWithShopper } from '@korvanta/utils/forgetting';

export interface ToastOptions {
  /** A second toast of the same name takes the place of the first. */
  id?: string;
  /** Milliseconds. */
  duration?: number;
  position?: 'top-center' | 'bottom-center';
  action?: { label: string; onPress: () => void };
}

export interface ToastHostProps {
  /** Distance from the foot of the screen, or from the status bar, in points. */
  offset: number;
  /** The height of the status bar. */
  topInset?: number;
  position: 'top-center' | 'bottom-center';
  theme: 'light';
  /** What a browser calls the place where toasts appear. */
  label?: string;
}

type Show = (
  message: string,
  options: Omit<ToastOptions, 'action'> & { action?: { label: string; onClick: () => void } },
) => string | number;

/** What the toast libraries of phone and browser have in common. */
interface ToastLibrary extends Show {
  success: Show;
  error: Show;
  /** Without a name, all of them. */
  dismiss: (id?: string | number) => unknown;
}

type Present = (message: string, options: ToastOptions) => void;

export interface Presenters extends Record<'success' | 'error' | 'neutral', Present> {
  dismiss: (id: string) => void;
}

export function presentersOf(toast: ToastLibrary): Presenters {
  forgetWithShopper(() => void toast.dismiss());

  /** A pressed action runs once, and takes its toast away. */
  const presentWith =
    (show: Show): Present =>
    (message, { action, ...options }) => {
      let pressed = false;
      const press = () => {
        if (pressed) return;
        pressed = true;
        toast.dismiss(id);
        changePlace();
        action?.onPress();
      };
      const id = show(message, {
        ...options,
        ...(action && { action: { label: action.label, onClick: press } }),
      });
    };
  return {
    success: presentWith(toast.success),
    error: presentWith(toast.error),
    neutral: presentWith(toast),
    dismiss: (id) => void toast.dismiss(id),
  };
}
