import type { OtaLogEntry } from '@/lib/updates/updateLog';

const SUPERSEDING = [
  'no_update',
  'update_available',
  'downloaded_reloading',
  'already_cached',
  'manual_check_ok',
];

/** The newest automatic check that failed, unless one has succeeded since. The log comes newest first. */
export function getActiveCheckFailedLog(log: readonly OtaLogEntry[]): OtaLogEntry | null {
  const latest = log.find(({ event }) => event === 'check_failed' || SUPERSEDING.includes(event));
  return latest?.event === 'check_failed' ? latest : null;
}

export const findRollback = (log: readonly OtaLogEntry[]) =>
  log.find(({ event, data }) => event === 'no_update' && data?.reason === 'updatePreviouslyFailed');

export const logLine = ({ ts, event, data }: OtaLogEntry): string =>
  `[${ts}] ${event}${data ? ` ${JSON.stringify(data)}` : ''}`;

export function eventTone(event: string) {
  if (/fail|error/.test(event)) return 'red';
  if (/download|reload/.test(event)) return 'blue';
  return /available|success/.test(event) ? 'green' : 'grey';
}

export function formatRelative(time: string | null | undefined, now = Date.now()): string {
  const date = new Date(time ?? NaN);
  if (Number.isNaN(date.getTime())) return 'unknown';
  const minutes = Math.round((now - date.getTime()) / 60_000);
  if (minutes < 1) return 'just now';
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.round(minutes / 60);
  return hours < 48 ? `${hours}h ago` : date.toLocaleDateString();
}

export const shortId = (id: string): string => (id.length <= 19 ? id : `${id.slice(0, 12)}…${id.slice(-6)}`);

export const messageOf = (error: unknown): string => (error as Error | null)?.message || String(error);
