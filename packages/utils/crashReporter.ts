type CrashLevel = 'fatal' | 'error' | 'warning' | 'info' | 'debug';

/** What goes along with a report. Never a stored value, a credential or a shopper's text. */
export interface CrashDetails {
  level?: CrashLevel;
  /** Reports with the same fingerprint are one issue. */
  fingerprint?: string[];
  extra?: Record<string, unknown>;
  tags?: Record<string, string | number | boolean | undefined>;
  /** Named groups of fields, for instance the request and its response. */
  contexts?: Record<string, Record<string, unknown>>;
}

export interface Breadcrumb {
  category: string;
  message: string;
  level?: CrashLevel;
  data?: Record<string, unknown>;
}

export interface CrashUser {
  id?: string;
  email?: string;
  username?: string;
}

export interface CrashReporter {
  reportException(error: unknown, details?: CrashDetails): void;
  reportMessage(message: string, details?: CrashDetails): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  setUser(user: CrashUser | null): void;
}

let reporter: CrashReporter | null = null;
let user: CrashUser | null = null;

/** Reporting must never become a failure of its own, so whatever the reporter throws ends here. */
function report(send: (to: CrashReporter) => void): void {
  try {
    if (reporter) send(reporter);
  } catch {
    // A failed report cannot be reported either.
  }
}

/** Installed by the app at start; until then reports go nowhere. */
export function setCrashReporter(next: CrashReporter | null): void {
  reporter = next;
  if (user) report((to) => to.setUser(user));
}

export function reportException(error: unknown, details?: CrashDetails): void {
  report((to) => to.reportException(error, details));
}

export function reportMessage(message: string, details?: CrashDetails): void {
  report((to) => to.reportMessage(message, details));
}

export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  report((to) => to.addBreadcrumb(breadcrumb));
}

/** Names the user whom the following reports are about; null for nobody. */
export function setCrashUser(next: CrashUser | null): void {
  user = next;
  report((to) => to.setUser(next));
}

export const getCrashUser = (): CrashUser | null => user;
