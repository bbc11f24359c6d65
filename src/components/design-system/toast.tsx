import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { useIsFootTaken } from '@/hooks/useFootTaken';
import { ToastHost, toastPresenters, type ToastHostProps, type ToastOptions } from '@/lib/platform/toasts';

export interface ShowToastOptions {
  tone?: 'success' | 'error' | 'neutral';
  /** Milliseconds; the presenter's default when absent. */
  duration?: number;
  placement?: 'top' | 'bottom';
  action?: { label: string; onPress: () => void };
  /** With a name, `dismissToast` can take it away before its time. */
  id?: string;
}

type Presenters = Pick<typeof toastPresenters, 'success' | 'error' | 'neutral'>;

export function createShowToast(presenters: Presenters) {
  return (message: string, { tone, duration, placement, action, id }: ShowToastOptions = {}): void => {
    // A field that the caller leaves out stays out, so that the presenter's own default holds.
    const options: ToastOptions = {
      ...(duration !== undefined && { duration }),
      ...(placement && { position: placement === 'top' ? 'top-center' : 'bottom-center' }),
      ...(action && { action }),
      ...(id && { id }),
    };
    const present = tone === 'success' || tone === 'error' ? presenters[tone] : presenters.neutral;
    present(message, options);
  };
}

/** Shows a short message over whatever is on screen. Can be called from anywhere. */
export const showToast = createShowToast(toastPresenters);

/** For a failure that is no longer true. */
export const dismissToast = (id: string): void => toastPresenters.dismiss(id);

export const TOAST_VIEWPORT_PROPS: ToastHostProps = {
  offset: 64,
  position: 'bottom-center',
  theme: 'light',
};

/** Where toasts appear. Mounted once, at the root. They leave the foot of a sheet free, where its buttons are. */
export function ToastViewport() {
  const t = useTranslations('common');
  const { top } = useSafeAreaInsets();
  const raised = useIsFootTaken() && ({ position: 'top-center', offset: 12 } as const);
  return <ToastHost {...TOAST_VIEWPORT_PROPS} {...raised} topInset={top} label={t('toasts')} />;
}
