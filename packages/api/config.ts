import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import { FALLBACK_API_URL, PRIMARY_API_URL } from './backendTargets';
import { isDevelopment, isNative } from './build';
import type { HeaderMap } from './types';

export interface ApiConfig {
  primaryUrl: string;
  /** Tried once, after the attempts on the primary have failed. */
  fallbackUrl: string;
  /** Milliseconds, like all times here. */
  timeout: number;
  semanticSearchTimeout: number;
  /** All attempts on the primary address, not those after the first. */
  maxRetries: number;
  /** The pause after each failed attempt. */
  retryDelays: readonly number[];
  enableFallback: boolean;
  /** Logs every request in a development build. */
  enableLogging: boolean;
  slowRequestThreshold: number;
  enableRequestId: boolean;
  headers: HeaderMap;
}

export const DEFAULT_API_CONFIG: Readonly<ApiConfig> = {
  primaryUrl: PRIMARY_API_URL,
  fallbackUrl: FALLBACK_API_URL,
  timeout: 3000,
  semanticSearchTimeout: 6000,
  maxRetries: 3,
  retryDelays: [1000, 3000, 5000],
  enableFallback: true,
  enableLogging: false,
  slowRequestThreshold: 5000,
  enableRequestId: isNative,
  headers: { 'Content-Type': 'application/json' },
};

/** The time-out of a request that names none. It is the same for every client. */
export const getRequestTimeout = (isSemanticSearch: boolean): number =>
  isSemanticSearch ? DEFAULT_API_CONFIG.semanticSearchTimeout : DEFAULT_API_CONFIG.timeout;

export function createApiConfig(overrides: Partial<ApiConfig> = {}): ApiConfig {
  return {
    ...DEFAULT_API_CONFIG,
    ...overrides,
    headers: { ...DEFAULT_API_CONFIG.headers, ...overrides.headers },
  };
}

/** Writes down where requests go, when requests are logged at all. */
export function validateApiConfig(): void {
  if (!DEFAULT_API_CONFIG.enableLogging) return;
  const build = isDevelopment() ? 'dev' : 'prod';
  const primary = new URL(PRIMARY_API_URL).host;
  const fallback = new URL(FALLBACK_API_URL).host;
  logger.debug(
    { context: LOG_CONTEXTS.API },
    `[API] ${build} | primary=${primary} (env override) fallback=${fallback}`,
  );
}

if (isDevelopment()) validateApiConfig();
