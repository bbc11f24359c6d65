import { logger } from '@/lib/logger';
import { openOutside } from '@/lib/platform/webBrowser';

import { WEB_ORIGIN } from './linkHosts';
import { runWithNavigationLock } from './navigation-lock';

type LegalPage = '/terms' | '/privacy' | '/affiliate-disclosure';

/**
 * Opens a legal page of the product's web site outside the app, a double press only one. A failure is logged, unless the
 * caller tells it.
 */
export function openWebPage(
  path: LegalPage,
  onFailure = (error: unknown) => logger.error(`Failed to open ${path}:`, error),
): void {
  runWithNavigationLock(() => void openOutside(WEB_ORIGIN + path).catch(onFailure), path);
}
