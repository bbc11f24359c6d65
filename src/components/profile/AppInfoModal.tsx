import { lazySheet } from '@/components/design-system/sheet/lazySheet';

/** Which build and which update of the app is running. */
export const AppInfoModal = lazySheet(async () => ({
  Sheet: (await import('./app-info/AppInfoSheet')).AppInfoSheet,
}));
