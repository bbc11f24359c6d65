import { ScreenErrorBoundary } from '@/components/app-shell/PageFailure';

export { RootErrorBoundary as ErrorBoundary } from '@/components/app-shell/PageFailure';
export { RootLayout as default } from '@/components/app-shell/RootLayout';

/** Every screen of the app inherits it. */
export const unstable_settings = { screenErrorBoundary: ScreenErrorBoundary };
