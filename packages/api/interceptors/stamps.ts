/*
 * Stamps outgoing requests with a start time, an id or the number of the attempt, each time
 * returning a new context rather than changing the given one.
 */
import { withHeaders } from '../headers';
import { monotonicNow } from '../requestUrl';
import type { RequestInterceptor } from '../types';

/**
 * Failure durations are later measured from this value with the same clock.
 */
export const timingRequestInterceptor: RequestInterceptor = (context) => ({
  ...context,
  startTime: monotonicNow(),
});

const ID_CHARACTERS = '0123456789abcdefghijklmnopqrstuvwxyz';

function createRequestId(): string {
  const random = Array.from(
    { length: 9 },
    () => ID_CHARACTERS[Math.floor(Math.random() * ID_CHARACTERS.length)],
  );
  return `${Date.now()}-${random.join('')}`;
}

/** Every attempt gets an id of its own. */
export const createRequestIdInterceptor = (): RequestInterceptor => (context) =>
  withHeaders(context, { 'X-Request-ID': createRequestId() });

/**
 * A first attempt passes through without the header.
 */
export const retryIndicatorInterceptor: RequestInterceptor = (context) =>
  context.attempt > 1 ? withHeaders(context, { 'X-Retry-Attempt': String(context.attempt) }) : context;
