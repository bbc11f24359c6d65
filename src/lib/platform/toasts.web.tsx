import { useEffect, useState, type ComponentType } from 'react';

import { logger } from '@/lib/logger';

import type { Presenters, ToastHostProps } from './toastPresenters';

/** The library draws nothing until there is a toast, so it stays out of the page's first scripts. */
const fetchToasts = () => import('./browserToasts');

const reportMissing = (error: unknown) => logger.warn('Toasts did not load:', error);

const presentAs =
  (tone: 'success' | 'error' | 'neutral'): Presenters[typeof tone] =>
  (message, options) =>
    void fetchToasts().then(
      (toasts) => toasts.toastPresenters[tone](message, toasts.inTime(options)),
      reportMissing,
    );

export const toastPresenters: Presenters = {
  success: presentAs('success'),
  error: presentAs('error'),
  neutral: presentAs('neutral'),
  dismiss: (id) => void fetchToasts().then(({ toastPresenters: shown }) => shown.dismiss(id), reportMissing),
};

/** Draws all toasts, also those that were shown before it was there; mounted once, at the root. */
export function ToastHost(props: ToastHostProps) {
  const [Host, setHost] = useState<ComponentType<ToastHostProps>>();
  useEffect(() => {
    fetchToasts().then((toasts) => setHost(() => toasts.ToastHost), reportMissing);
  }, []);
  return Host ? <Host {...props} /> : null;
}
