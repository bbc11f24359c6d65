import { useState } from 'react';

const LOG_LIMIT = 20;

type Logged<Entry> = Entry & { id: number; time: string };

/** The latest entries of a bench, newest first. */
export function useToolLog<Entry extends object>() {
  const [entries, setEntries] = useState<Logged<Entry>[]>([]);

  function append(entry: Entry) {
    const time = new Date().toLocaleTimeString();
    setEntries((log) => [{ ...entry, time, id: (log[0]?.id ?? 0) + 1 }, ...log].slice(0, LOG_LIMIT));
  }
  return { entries, append };
}

export const failureResult = (error: unknown): string => `ERR: ${String(error)}`;

export const isFailure = (result: string): boolean => result.startsWith('ERR');
