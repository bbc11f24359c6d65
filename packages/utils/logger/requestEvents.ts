import { LOG_CONTEXTS } from './logContexts';
import { logger } from './logger';
import { loggerConfig } from './loggerConfig';

/** One finished request, already redacted. The fields of the logger context are laid under it. */
export interface RequestEvent {
  /** Path and query. */
  endpoint: string;
  /** Origin of the request. */
  baseUrl: string;
  method: string;
  /** Milliseconds. */
  duration: number;
  /** 1 for the first. */
  attempt: number;
  /** Only on requests that went to the fallback address. */
  isFallback?: true;
  /** Absent for a time-out. */
  status?: number;
  success: boolean;
  resultCount?: number;
  errorType?: string;
  errorMessage?: string;
  requestHeaders?: Record<string, string>;
  requestBody?: unknown;
  responseHeaders?: Record<string, string>;
  responseBody?: unknown;
  requestId?: string;
  stack?: string;
  [contextField: string]: unknown;
}

type RequestEventListener = (event: RequestEvent) => void;

let context: Record<string, unknown> = {};
let listener: RequestEventListener | null = null;
let captureBodies = false;

/** Fields that every request event carries from now on. */
export function setLoggerContext(fields: Record<string, unknown>): void {
  context = { ...context, ...fields };
}

export function clearLoggerContext(): void {
  context = {};
}

export const getLoggerContext = (): Record<string, unknown> => ({ ...context });

/** There is one listener; a second one replaces it, null removes it. */
export function setRequestEventListener(next: RequestEventListener | null): void {
  listener = next;
}

export const hasRequestEventListener = (): boolean => listener !== null;

export function setRequestEventCaptureBodies(on: boolean): void {
  captureBodies = on;
}

export const getRequestEventCaptureBodies = (): boolean => captureBodies;

/** Hands the event to the listener alone. A listener that fails does not disturb the request. */
export function emitRequestEvent(event: RequestEvent): void {
  if (!listener) return;
  try {
    listener({ ...context, ...event });
  } catch {
    // eslint-disable-next-line no-console -- the log would hand it to nobody
    console.warn('[logger] requestEventListener threw');
  }
}

const drawn = (percentage = 100) => Math.random() * 100 < percentage;

function isSampled({ success, duration }: RequestEvent): boolean {
  const sampling = loggerConfig.tailSampling;
  if (!sampling) return true;
  if (!success) return drawn(sampling.errorSampleRate);
  return (duration ?? 0) >= (sampling.slowRequestThreshold ?? 3000) || drawn(sampling.successSampleRate);
}

/** Hands the event to the listener and logs it, without its stack, headers and bodies. */
export function logRequestEvent(event: RequestEvent): void {
  emitRequestEvent(event);
  if (!isSampled(event)) return;
  const { stack, requestHeaders, requestBody, responseHeaders, responseBody, ...record } = {
    ...context,
    ...event,
  };
  const summary = `${event.success ? '✓' : '✗'} ${event.method} ${event.endpoint}`;
  if (event.success) logger.log({ context: LOG_CONTEXTS.API }, summary, record);
  else logger.error(summary, record);
}
