import type { ComponentType } from 'react';

import { logger } from '@/lib/logger';
import { SENTRY_DSN, SENTRY_SEND_DEFAULT_PII } from '@korvanta/constants';
import { type CrashReporter, setCrashReporter } from '@korvanta/utils/crashReporter';

import { redactBreadcrumb, redactReport } from './crashRedaction';
import { listingReporter, recordedReports } from './crashReportList';

let tags: Record<string, string> = {};
let sendTags: ((next: Record<string, string>) => void) | undefined;

/** Sends the reports that were recorded before the reporter's library had loaded. */
function sendRecorded(to: CrashReporter): void {
  for (const report of recordedReports.splice(0)) {
    if (report.kind === 'exception') to.reportException(report.error, report);
    else if (report.kind === 'message') to.reportMessage(report.message, report);
    else if (report.kind === 'breadcrumb') to.addBreadcrumb(report);
  }
}

/** The reporter's library is large, so the page draws first; it is loaded only where there is an account. */
async function startSending(): Promise<void> {
  const Sentry = await import('@sentry/react-native');
  Sentry.init({
    dsn: SENTRY_DSN,
    sendDefaultPii: SENTRY_SEND_DEFAULT_PII,
    tracesSampleRate: 0.1,
    beforeBreadcrumb: redactBreadcrumb,
    beforeSend: redactReport,
    beforeSendTransaction: redactReport,
  });
  Sentry.setTags(tags);
  sendTags = Sentry.setTags;
  const reporter = {
    reportException: Sentry.captureException,
    reportMessage: Sentry.captureMessage,
    addBreadcrumb: Sentry.addBreadcrumb,
    setUser: Sentry.setUser,
  };
  setCrashReporter(reporter);
  sendRecorded(reporter);
}

export function startCrashReporting(): void {
  setCrashReporter(listingReporter);
  if (SENTRY_DSN) startSending().catch((error) => logger.error('Crash reporting did not start:', error));
}

export function setCrashTags(next: Record<string, string>): void {
  tags = { ...tags, ...next };
  sendTags?.(next);
}

export function registerNavigationContainer(_container: unknown): void {}

export const withCrashReporting = <Props extends Record<string, unknown>>(
  Root: ComponentType<Props>,
): ComponentType<Props> => Root;
