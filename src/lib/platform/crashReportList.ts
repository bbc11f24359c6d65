import type { Breadcrumb, CrashDetails, CrashReporter, CrashUser } from '@korvanta/utils/crashReporter';

type RecordedReport =
  | ({ kind: 'exception'; error: unknown } & CrashDetails)
  | ({ kind: 'message'; message: string } & CrashDetails)
  | ({ kind: 'breadcrumb' } & Breadcrumb)
  | { kind: 'user'; user: CrashUser | null };

const MAX_REPORTS = 100;

/** The latest reports of a build that has no account to send them to, oldest first. */
export const recordedReports: RecordedReport[] = [];

function record(report: RecordedReport): void {
  recordedReports.push(report);
  if (recordedReports.length > MAX_REPORTS) recordedReports.shift();
}

export const listingReporter: CrashReporter = {
  reportException: (error, details) => record({ kind: 'exception', error, ...details }),
  reportMessage: (message, details) => record({ kind: 'message', message, ...details }),
  addBreadcrumb: (breadcrumb) => record({ kind: 'breadcrumb', ...breadcrumb }),
  setUser: (user) => record({ kind: 'user', user }),
};
