import { logger } from '@/lib/logger';
import { openUrl } from '@/lib/platform/open-url';

import { WEB_ORIGIN } from './linkHosts';

/** Opens a legal page of the product's web site outside the app. */
export function openWebPage(path: '/terms' | '/privacy' | '/affiliate-disclosure'): void {
  openUrl(WEB_ORIGIN + path).catch((error) => logger.error(`Failed to open ${path}:`, error));
}
