import { extractErrorMessage } from '@korvanta/utils/logger';

/** Every failure of a request is one of these. */
export class ApiError extends Error {
  override name = 'ApiError';

  constructor(
    message: string,
    readonly statusCode?: number,
    readonly response?: unknown,
    /** What went wrong underneath, for diagnostics. */
    readonly originalError?: unknown,
  ) {
    super(message);
  }
}

export class NetworkError extends ApiError {
  override name = 'NetworkError';

  constructor(message: string, originalError?: unknown) {
    super(message, undefined, undefined, originalError);
  }
}

export class BackendError extends ApiError {
  override name = 'BackendError';
}

/** For callers; the client reports a 404 as a plain `ApiError` with that status. */
export class NotFoundError extends ApiError {
  override name = 'NotFoundError';

  constructor(message: string, response?: unknown) {
    super(message, 404, response);
  }
}

export class AuthenticationError extends ApiError {
  override name = 'AuthenticationError';

  constructor(message: string, response?: unknown) {
    super(message, 401, response);
  }
}

export class AuthorizationError extends ApiError {
  override name = 'AuthorizationError';

  constructor(message: string, response?: unknown) {
    super(message, 403, response);
  }
}

export class BadRequestError extends ApiError {
  override name = 'BadRequestError';

  constructor(message: string, response?: unknown) {
    super(message, 400, response);
  }
}

export class TimeoutError extends ApiError {
  override name = 'TimeoutError';
}

export class CancelledError extends ApiError {
  override name = 'CancelledError';
}

export const isApiError = (error: unknown): error is ApiError => error instanceof ApiError;
export const isNetworkError = (error: unknown): error is NetworkError => error instanceof NetworkError;
export const isBackendError = (error: unknown): error is BackendError => error instanceof BackendError;
export const isNotFoundError = (error: unknown): error is NotFoundError => error instanceof NotFoundError;
export const isAuthenticationError = (error: unknown): error is AuthenticationError =>
  error instanceof AuthenticationError;
export const isTimeoutError = (error: unknown): error is TimeoutError => error instanceof TimeoutError;
export const isCancelledError = (error: unknown): error is CancelledError => error instanceof CancelledError;

/** The HTTP status that a failure of any kind carries. */
export function statusCodeOf(failure: unknown): number | undefined {
  const status =
    typeof failure === 'object' && failure !== null
      ? (failure as { statusCode?: unknown }).statusCode
      : undefined;
  return typeof status === 'number' ? status : undefined;
}

export interface DealErrorClassification {
  type: 'network' | 'backend' | 'unknown';
  message: string;
  originalError: unknown;
}

const NETWORK_PHRASES = [
  'network request failed',
  'fetch failed',
  'networkerror',
  'failed to fetch',
  'connection',
  'network error',
];
const BACKEND_PHRASES = [
  'failed to fetch deal from both primary and staging',
  'primary api failed',
  'server error',
  '500',
  '503',
  'gateway',
  'timeout',
];

/** Tells a network problem from a backend problem, so that a screen can say which it was. */
export function classifyDealError(failure: unknown): DealErrorClassification {
  const message = extractErrorMessage(failure);
  const text = message.toLowerCase();
  const holds = (phrase: string) => text.includes(phrase);
  const type = NETWORK_PHRASES.some(holds) ? 'network' : BACKEND_PHRASES.some(holds) ? 'backend' : 'unknown';
  return { type, message, originalError: failure };
}

export interface DealErrorDiagnostics {
  name: string;
  type: 'timeout' | DealErrorClassification['type'];
  message: string;
  statusCode?: number;
  isTimeout: boolean;
}

/** A failure as one flat record for logs. */
export function getDealErrorDiagnostics(failure: unknown): DealErrorDiagnostics {
  const { type, message } = classifyDealError(failure);
  const name = failure instanceof Error ? failure.name : 'Unknown';
  const statusCode = statusCodeOf(failure);
  const isTimeout = name === 'TimeoutError' && statusCode === undefined;
  return {
    name,
    type: isTimeout ? 'timeout' : type,
    message,
    ...(statusCode !== undefined && { statusCode }),
    isTimeout,
  };
}

/** The typed error for a raw failure and the HTTP status that came with it, if one did. */
export function classifyFetchError(failure: unknown, status?: number): ApiError {
  const { type, message } = classifyDealError(failure);
  if (type === 'network') return new NetworkError(message, failure);
  if (type === 'backend') return new BackendError(message, status || 500);
  if (status === 401) return new AuthenticationError('Authentication required');
  if (status === 403) return new AuthorizationError('Access forbidden');
  if (status === 400) return new BadRequestError(message);
  return new ApiError(message, status, undefined, failure);
}
