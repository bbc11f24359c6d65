import { extractErrorMessage, LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import { statusCodeOf } from '../errors';
import { isPlainRecord } from '../records';
import { redactBody, redactParams } from '../redaction';
import { parseRequestUrl } from '../requestUrl';
import type { ErrorInterceptor, RequestInterceptor, ResponseInterceptor } from '../types';
import { endpointOf, failureNameOf, methodOf } from './requestEvents';

const API = { context: LOG_CONTEXTS.API };

export const loggingRequestInterceptor: RequestInterceptor = (context) => {
  const { config, attempt, isFallback, url } = context;
  const endpoint = endpointOf(context);
  const { origin } = parseRequestUrl(url);
  logger.log(API, `[API Request] ${methodOf(context)} ${endpoint}`);
  if (config.params && Object.keys(config.params).length > 0) {
    logger.log(API, '  → Params:', redactParams(config.params));
  }
  if (config.body) logger.log(API, '  → Body:', redactBody(config.body));
  if (attempt > 1) logger.log(API, `  → Retry: Attempt ${attempt}`);
  if (isFallback) logger.warn(API, `  → Using fallback URL: ${origin}`);
  else logger.log(API, `  → URL: ${origin}${endpoint}`);
  return context;
};

function summarize(data: unknown): string[] {
  if (!data) return [];
  if (Array.isArray(data)) return [`  ← Data: Array with ${data.length} items`];
  if (!isPlainRecord(data)) return [`  ← Data: ${typeof data}`];
  const keys = Object.keys(data);
  const lines = [
    `  ← Data: Object with keys [${keys.slice(0, 5).join(', ')}${keys.length > 5 ? '...' : ''}]`,
  ];
  if (Array.isArray(data.deals)) lines.push(`    • Deals: ${data.deals.length} items`);
  if ('total' in data) lines.push(`    • Total: ${String(data.total)}`);
  if ('page' in data) lines.push(`    • Page: ${String(data.page)}`);
  return lines;
}

export const loggingResponseInterceptor: ResponseInterceptor = (context) => {
  const { status, statusText, data } = context.response;
  const mark = status < 400 ? '✓' : '✗';
  logger.log(API, `  ${mark} Response: ${status} ${statusText} (${context.duration}ms)`);
  for (const line of summarize(data)) logger.log(API, line);
  return context;
};

export const loggingErrorInterceptor: ErrorInterceptor = (failure, context) => {
  if (context.config.silent) return failure;
  const status = statusCodeOf(failure);
  const message = extractErrorMessage(failure).replace(/^HTTP \d+:\s*-?\s*/, '');
  const line = [
    failureNameOf(failure),
    `${methodOf(context)} ${endpointOf(context)}`,
    `attempt=${context.attempt}`,
    status !== undefined && `status=${status}`,
    context.isFallback && `fallback=${parseRequestUrl(context.url).origin}`,
    message && `error="${message}"`,
  ].filter(Boolean);
  logger[context.isFinalAttempt ? 'error' : 'warn'](API, `✗ ${line.join(' | ')}`);
  return failure;
};
