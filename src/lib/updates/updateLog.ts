import { redactLinkParams } from '@/lib/redactLink';
import { mmkv, readJson } from '@/lib/storage';

export const OTA_LOGS_KEY = 'ota_logs';
const CAPACITY = 50;

/** What happened to the app's code: updates, reloads and starts. */
export interface OtaLogEntry {
  ts: string;
  event: string;
  data?: Record<string, unknown>;
}

/** The newest entry first. A damaged log reads as an empty one. */
export function readOTALogs(): OtaLogEntry[] {
  const entries = readJson(mmkv, OTA_LOGS_KEY);
  return Array.isArray(entries) ? entries : [];
}

/** Links in `data` lose their secrets. Never fails: an update matters more than its record. */
export function appendOTALog(event: string, data?: Record<string, unknown>): void {
  try {
    const entry: OtaLogEntry = {
      ts: new Date().toISOString(),
      event,
      ...(data && { data: redactLinkParams(data) }),
    };
    mmkv.set(OTA_LOGS_KEY, JSON.stringify([entry, ...readOTALogs()].slice(0, CAPACITY)));
  } catch {
    // There is no better place to write it down.
  }
}
