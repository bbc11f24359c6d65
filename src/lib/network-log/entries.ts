import { redactQuery, stripErrorBodyExcerpt } from '@korvanta/api';

/** One attempt of a request, as the REST client reported it: its credentials are redacted already. */
export interface NetworkLogEntry {
  id: string;
  timestamp: number;
  requestId?: string;
  endpoint: string;
  baseUrl?: string;
  method: string;
  duration?: number;
  attempt?: number;
  isFallback?: boolean;
  status?: number;
  success: boolean;
  errorType?: string;
  errorMessage?: string;
  requestHeaders?: unknown;
  requestBody?: unknown;
  responseHeaders?: unknown;
  responseBody?: unknown;
}

export const makeNetworkLogId = (): string => `${Date.now()}-${Math.random().toString(36).slice(2, 9)}`;

/** Headers and bodies never reach the device's storage, not even as the quote in an error. */
export function toStoredEntry(entry: NetworkLogEntry): NetworkLogEntry {
  const { requestHeaders, requestBody, responseHeaders, responseBody, ...stored } = entry;
  return {
    ...stored,
    endpoint: redactQuery(entry.endpoint),
    errorMessage: stripErrorBodyExcerpt(entry.errorMessage),
  };
}

/** Whatever the viewer shows as a text has to be one. */
export function isStoredEntry(item: unknown): item is NetworkLogEntry {
  const entry = (item ?? {}) as Partial<NetworkLogEntry>;
  const { id, endpoint, method, timestamp, baseUrl, errorType, errorMessage } = entry;
  const texts = [id, endpoint, method, baseUrl ?? '', errorType ?? '', errorMessage ?? ''];
  return texts.every((text) => typeof text === 'string') && typeof timestamp === 'number';
}
