import { makeNetworkLogId } from '@/lib/network-log/entries';
import { stripErrorBodyExcerpt } from '@korvanta/api';
import {
  setRequestEventCaptureBodies,
  setRequestEventListener,
  type RequestEvent,
} from '@korvanta/utils/logger';

import { useNetworkLogBufferStore } from './buffer-store';
import { useNetworkLoggerStore } from './settings-store';

/** A failure loses the entry, never the request. */
export function captureRequestEvent(event: RequestEvent): void {
  const { enabled, captureBodies } = useNetworkLoggerStore.getState();
  if (!enabled) return;
  try {
    useNetworkLogBufferStore.getState().push({
      id: makeNetworkLogId(),
      timestamp: Date.now(),
      requestId: event.requestId,
      endpoint: event.endpoint,
      baseUrl: event.baseUrl,
      method: event.method,
      duration: event.duration,
      attempt: event.attempt,
      isFallback: event.isFallback,
      status: event.status,
      success: event.success,
      errorType: event.errorType,
      errorMessage: captureBodies ? event.errorMessage : stripErrorBodyExcerpt(event.errorMessage),
      ...(captureBodies && {
        requestHeaders: event.requestHeaders,
        requestBody: event.requestBody,
        responseHeaders: event.responseHeaders,
        responseBody: event.responseBody,
      }),
    });
  } catch {
    // eslint-disable-next-line no-console -- the logger is who called
    console.warn('[network-logger] capture failed');
  }
}

function bindLogger(): void {
  const { enabled, captureBodies } = useNetworkLoggerStore.getState();
  setRequestEventListener(enabled ? captureRequestEvent : null);
  setRequestEventCaptureBodies(enabled && captureBodies);
}

let stopFollowing: (() => void) | undefined;

/** Has the logger report to the buffer as the settings say, now and after each change. */
export function installNetworkLogCapture(): void {
  stopFollowing?.();
  stopFollowing = useNetworkLoggerStore.subscribe(bindLogger);
  bindLogger();
}

export function resetNetworkLogCapture(): void {
  useNetworkLogBufferStore.getState().clear();
  useNetworkLoggerStore.getState().reset();
}

/** A guest's requests pass to who signs in. An account's pass to nobody. */
export function syncNetworkLogAccount(accountId: string | null): void {
  const { owner, setOwner } = useNetworkLogBufferStore.getState();
  if (accountId === owner) return;
  if (owner !== null) resetNetworkLogCapture();
  setOwner(accountId);
}
