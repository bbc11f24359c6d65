import { useTranslations } from 'use-intl';

import { ToastHost, toastPresenters, type ToastHostProps, type ToastOptions } from '@/lib/platform/toasts';

export interface ShowToastOptions {
  tone?: 'success' | 'error' | 'neutral';
  /** Milliseconds; the presenter's default when absent. */
  duration?: number;
  placement?: 'top' | 'bottom';
  action?: { label: string; onPress: () => void };
}

type Presenters = typeof toastPresenters;

export function createShowToast(presenters: Presenters) {
  return (message: string, { tone, duration, placement, action }: ShowToastOptions = {}): void => {
    // A field that the caller leaves out stays out, so that the presenter's own default holds.
    const options: ToastOptions = {
      ...(duration !== undefined && { duration }),
      ...(placement && { position: placement === 'top' ? 'top-center' : 'bottom-center' }),
      ...(action && { action }),
    };
    const present = tone === 'success' || tone === 'error' ? presenters[tone] : presenters.neutral;
    present(message, options);
  };
}

/** Shows a short message over whatever is on screen. Can be called from anywhere. */
export const showToast = createShowToast(toastPresenters);

export const TOAST_VIEWPORT_PROPS: ToastHostProps = {
  offset: 64,
  position: 'bottom-center',
  theme: 'light',
};

/** Where toasts appear. Mounted once, at the root. */
export function ToastViewport() {
  const t = useTranslations('common');
  return <ToastHost {...TOAST_VIEWPORT_PROPS} label={t('toasts')} />;
}
