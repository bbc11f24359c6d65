/*
 * Turns finished requests into request events and passes them on by two routes. The capture
 * interceptors hand them to the listener, while the wide event interceptors log them and leave a
 * breadcrumb. Both build on the same description of the request, in which query, headers and
 * bodies are redacted before anything leaves. Failures are reported only for the final attempt of
 * a request that is not silent, and every interceptor returns what it was given.
 */
import { addBreadcrumb, type Breadcrumb } from '@korvanta/utils/crashReporter';
import {
  emitRequestEvent,
  extractErrorMessage,
  extractResultCount,
  getRequestEventCaptureBodies,
  hasRequestEventListener,
  logRequestEvent,
  type RequestEvent,
} from '@korvanta/utils/logger';

import { statusCodeOf } from '../errors';
import { redactBody, redactHeaders, redactQuery } from '../redaction';
import { monotonicNow, parseRequestUrl } from '../requestUrl';
import type { ApiRequestContext, ApiResponseContext, ErrorInterceptor, ResponseInterceptor } from '../types';

/** Path and query of a request, fit for logs and reports. */
export function endpointOf({ url }: ApiRequestContext): string {
  const { pathname, search } = parseRequestUrl(url);
  return redactQuery(pathname + search);
}

export const methodOf = ({ config }: ApiRequestContext): string => config.method ?? 'GET';

/**
 * Spreading false adds no keys, so isFallback is present only on fallback requests, and headers
 * and body only while their capture is switched on.
 */
const describeRequest = (request: ApiRequestContext) => ({
  endpoint: endpointOf(request),
  baseUrl: parseRequestUrl(request.url).origin,
  method: methodOf(request),
  attempt: request.attempt,
  ...(request.isFallback && { isFallback: true as const }),
  ...(getRequestEventCaptureBodies() && {
    requestHeaders: redactHeaders(request.config.headers),
    requestBody: redactBody(request.config.body),
  }),
});

/**
 * Statuses below 400 count as success, so a 304 does and a 404 does not. The duration was already
 * measured and comes with the context.
 */
export function buildResponseEvent({ request, response, duration }: ApiResponseContext): RequestEvent {
  return {
    ...describeRequest(request),
    duration,
    status: response.status,
    success: response.status < 400,
    resultCount: extractResultCount(response.data),
    ...(getRequestEventCaptureBodies() && {
      responseHeaders: redactHeaders(response.headers),
      responseBody: redactBody(response.data),
    }),
  };
}

interface FailureDescription {
  /**
   * Absent when no reply arrived, as with a time-out.
   */
  status?: number;
  errorType: string;
  errorMessage: string;
}

/**
 * An error interceptor receives no duration, so it is worked out here. The start time must come
 * from the same monotonic clock: started at 1500 and failing at 1750 gives 250 ms.
 */
export const buildFailureEvent = (
  request: ApiRequestContext,
  { status, errorType, errorMessage }: FailureDescription,
): RequestEvent => ({
  ...describeRequest(request),
  duration: monotonicNow() - request.startTime,
  status,
  success: false,
  errorType,
  errorMessage,
});

/**
 * Anything can be thrown in JavaScript, so a value that is no Error gets a fixed name.
 */
export const failureNameOf = (failure: unknown): string =>
  failure instanceof Error ? failure.name : 'Unknown';

const describeFailure = (failure: unknown): FailureDescription => ({
  status: statusCodeOf(failure),
  errorType: failureNameOf(failure),
  errorMessage: extractErrorMessage(failure),
});

/** Only the failure that the caller gets to see counts, and only when the caller wants it known. */
const isReported = ({ isFinalAttempt, config }: ApiRequestContext) => isFinalAttempt && !config.silent;

export const requestEventCaptureResponseInterceptor: ResponseInterceptor = (context) => {
  // Checking for a listener first saves building an event, and redacting bodies, for nobody.
  if (hasRequestEventListener()) emitRequestEvent(buildResponseEvent(context));
  return context;
};

export const requestEventCaptureErrorInterceptor: ErrorInterceptor = (failure, context) => {
  // Without the second check a request that succeeds on a retry would also leave events for its
  // failed attempts.
  if (hasRequestEventListener() && isReported(context)) {
    emitRequestEvent(buildFailureEvent(context, describeFailure(failure)));
  }
  return failure;
};

/** Time-outs pass no error chain, so the client reports them through this. */
export function emitTimeoutRequestEvent(context: ApiRequestContext): void {
  if (!hasRequestEventListener()) return;
  emitRequestEvent(
    buildFailureEvent(context, { errorType: 'TimeoutError', errorMessage: 'Request timeout' }),
  );
}

export const addSentryBreadcrumb = (breadcrumb: Breadcrumb): void => addBreadcrumb(breadcrumb);

export const wideEventResponseInterceptor: ResponseInterceptor = (context) => {
  const event = buildResponseEvent(context);
  logRequestEvent(event);
  // The breadcrumb is made from the event, so its endpoint is already redacted. Headers and bodies
  // are left out even when they are captured.
  const { method, endpoint, status, duration, attempt } = event;
  addSentryBreadcrumb({
    category: 'api',
    message: `${method} ${endpoint}`,
    level: 'info',
    data: { status, duration, attempt },
  });
  return context;
};

export const wideEventErrorInterceptor: ErrorInterceptor = (failure, context) => {
  // Leaves before the event is built, so earlier attempts and silent requests reach neither the
  // log nor the trail.
  if (!isReported(context)) return failure;
  const event = buildFailureEvent(context, describeFailure(failure));
  logRequestEvent(event);
  const { method, endpoint, status, duration, attempt, isFallback, errorType, errorMessage } = event;
  addSentryBreadcrumb({
    category: 'api',
    message: `${method} ${endpoint} failed`,
    level: 'error',
    data: { status, duration, attempt, isFallback, errorType, errorMessage },
  });
  return failure;
};
