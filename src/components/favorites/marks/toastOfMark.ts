import type { showToast } from '@/components/design-system/toast';

/** Toasts are no part of the start. One whose code does not come is left out: the heart tells as much. */
export const toastOfMark = (...toast: Parameters<typeof showToast>) =>
  import('@/components/design-system/toast').then(
    (toasts) => toasts.showToast(...toast),
    () => {},
  );
