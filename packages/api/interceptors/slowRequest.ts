/*
 * Compares the duration of each reply with a threshold and, when it is exceeded, writes a warning
 * to the log and sends a message to the crash reporter. Both get the address with its query
 * redacted, and the reporter also gets redacted params and headers. The reply itself is passed on
 * unchanged.
 */
import { reportMessage } from '@korvanta/utils/crashReporter';
import { LOG_CONTEXTS, LOG_TAGS, logger } from '@korvanta/utils/logger';

import { DEFAULT_API_CONFIG } from '../config';
import { redactHeaders, redactParams } from '../redaction';
import { parseRequestUrl } from '../requestUrl';
import type { ResponseInterceptor } from '../types';
import { endpointOf, methodOf } from './requestEvents';

/** Reports every reply that took longer than the threshold. */
export const createSlowRequestInterceptor =
  (threshold: number = DEFAULT_API_CONFIG.slowRequestThreshold): ResponseInterceptor =>
  (context) => {
    const { request, response, duration } = context;
    // A reply that takes exactly as long as the threshold is not reported.
    if (duration <= threshold) return context;

    const method = methodOf(request);
    const endpoint = endpointOf(request);
    // Put together from the origin and the redacted endpoint, because request.url still holds the
    // full query.
    const url = parseRequestUrl(request.url).origin + endpoint;
    // A text for reading, such as "6.54" for 6543.2 ms; the exact number is reported beside it.
    const durationSeconds = (duration / 1000).toFixed(2);
    const { status, statusText } = response;
    logger.warn(
      { context: LOG_CONTEXTS.API, tags: [LOG_TAGS.SLOW, LOG_TAGS.PERFORMANCE] },
      `slow request: ${method} ${endpoint} ${durationSeconds}s (threshold ${threshold}ms)`,
      { url, status, statusText, durationMs: duration },
    );

    const params = redactParams(request.config.params);
    reportMessage(`Slow API Request: ${duration}ms`, {
      level: 'warning',
      tags: { type: 'slow_request', endpoint, method, status },
      extra: {
        url,
        duration,
        durationSeconds,
        threshold,
        status,
        statusText,
        params,
        attempt: request.attempt,
        isFallback: request.isFallback,
        timestamp: new Date().toISOString(),
      },
      contexts: {
        request: { url, method, headers: redactHeaders(request.config.headers), params },
        response: { status, statusText, duration },
      },
    });
    return context;
  };
