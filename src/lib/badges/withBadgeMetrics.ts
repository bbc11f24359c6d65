import { logger } from '@/lib/logger';

/** Reports from the code of the first screen, which must not bring the badges along. Never fails. */
export function withBadgeMetrics(report: (metrics: typeof import('./badgeMetrics')) => void): void {
  import('./badgeMetrics').then(report, (error) => logger.log('badge metrics did not load:', error));
}
