/*
 * Turns the entries of the network log into short texts and classes for display. The functions are
 * independent of each other and take missing values, since a request without an answer has no
 * status.
 */
import type { NetworkLogEntry } from '@/lib/network-log/entries';

/** An error is the backend's answer; a failure is all else that went wrong. */
export type EntryClass = 'success' | 'error' | 'failure';

export function classifyEntry({ success, status }: Pick<NetworkLogEntry, 'success' | 'status'>): EntryClass {
  if (success === true) return 'success';
  return typeof status === 'number' && status >= 400 ? 'error' : 'failure';
}

export const statusText = (status?: number): string =>
  typeof status === 'number' ? String(status) : 'no response';

export function durationText(duration?: number): string {
  if (typeof duration !== 'number') return '—';
  // The switch to seconds looks at the unrounded value.
  return duration < 1000 ? `${Math.round(duration)}ms` : `${(duration / 1000).toFixed(2)}s`;
}

export function ageText(timestamp: number, now = Date.now()): string {
  // Full units only: 119 seconds are "1m ago". A timestamp in the future gives a negative number
  // and reads "just now".
  const seconds = Math.floor((now - timestamp) / 1000);
  if (seconds < 5) return 'just now';
  if (seconds < 60) return `${seconds}s ago`;
  if (seconds < 3600) return `${Math.floor(seconds / 60)}m ago`;
  return seconds < 86_400 ? `${Math.floor(seconds / 3600)}h ago` : `${Math.floor(seconds / 86_400)}d ago`;
}

/** The path keeps its question mark. */
export function splitEndpoint(endpoint: string): [path: string, query: string] {
  // Without a question mark indexOf gives -1, the sum is 0 and the whole length is used. For
  // "/a?b=1" the end is 3, which gives "/a?" and "b=1".
  const end = endpoint.indexOf('?') + 1 || endpoint.length;
  return [endpoint.slice(0, end), endpoint.slice(end)];
}
