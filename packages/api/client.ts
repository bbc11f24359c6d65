import { getSelectedMarket, type Market, MARKET_HEADER, marketplaceHeaders } from '@korvanta/marketplace';
import { extractErrorMessage, LOG_CONTEXTS, logger } from '@korvanta/utils/logger';
import { pause } from '@korvanta/utils/pause';

import { isPreviewBackendUrl } from './backendTargets';
import { isDevelopment } from './build';
import { type ApiConfig, createApiConfig, getRequestTimeout } from './config';
import {
  ApiError,
  CancelledError,
  classifyFetchError,
  isApiError,
  isCancelledError,
  isNetworkError,
  isTimeoutError,
  statusCodeOf,
  TimeoutError,
} from './errors';
import { headerValue, mergeHeaders, withoutHeader } from './headers';
import { InterceptorManagerImpl } from './interceptors/InterceptorManager';
import { emitTimeoutRequestEvent } from './interceptors/requestEvents';
import {
  getCoreInterceptors,
  getRequestEventCaptureInterceptors,
  getWideEventInterceptors,
} from './interceptors/sets';
import { catalogQueryParams, isCatalogPath } from './marketplace/catalog';
import { isBackendHealthy } from './previewProbe';
import { buildUrl } from './query';
import { redactQuery } from './redaction';
import { marketOf, readReply } from './reply';
import { requestInit } from './requestInit';
import { monotonicNow } from './requestUrl';
import { LONGEST_WAIT_MS, TransferGuard } from './TransferGuard';
import type {
  ApiRequestContext,
  ApiRequestOptions,
  ApiResponse,
  HeaderMap,
  InterceptorSet,
  QueryParams,
} from './types';
import { WarmResponses } from './warm';

const cancelled = () => new CancelledError('Request cancelled by caller');

const UNKNOWN_FAILURE = 'Request failed with unknown error';

function toApiError(failure: unknown): ApiError {
  if (isApiError(failure)) return failure;
  if (failure === undefined) return new ApiError(UNKNOWN_FAILURE);
  const message = extractErrorMessage(failure) || UNKNOWN_FAILURE;
  return new ApiError(message, statusCodeOf(failure), undefined, failure);
}

/** A request with a cache mode: the HTTP client may answer it from its cache, so it gets no signal to end it. */
const isLeftToHttpClient = ({ cache, next }: ApiRequestOptions) => cache !== undefined || next !== undefined;

/** The client of the product's REST API. Every failure of a request is an `ApiError`. */
export class ApiClient {
  readonly interceptorManager = new InterceptorManagerImpl();

  private config: ApiConfig;
  /** The headers that were set explicitly. The configuration's defaults are not sent. */
  private explicitHeaders: HeaderMap;
  private readonly warmResponses = new WarmResponses();
  private previewProbe: Promise<void> | null = null;

  constructor(config: Partial<ApiConfig> = {}) {
    this.config = createApiConfig(config);
    this.explicitHeaders = { ...config.headers };
    this.setupDefaultInterceptors();
    this.startPreviewHealthCheck();
  }

  get<T>(path: string, params?: QueryParams, options?: ApiRequestOptions): Promise<T> {
    return this.request<T>(path, { ...options, method: 'GET', params });
  }

  post<T>(path: string, body?: unknown, options?: ApiRequestOptions): Promise<T> {
    return this.request<T>(path, { ...options, method: 'POST', body });
  }

  put<T>(path: string, body?: unknown, options?: ApiRequestOptions): Promise<T> {
    return this.request<T>(path, { ...options, method: 'PUT', body });
  }

  patch<T>(path: string, body?: unknown, options?: ApiRequestOptions): Promise<T> {
    return this.request<T>(path, { ...options, method: 'PATCH', body });
  }

  delete<T>(path: string, options?: ApiRequestOptions): Promise<T> {
    return this.request<T>(path, { ...options, method: 'DELETE' });
  }

  async request<T>(path: string, options?: ApiRequestOptions): Promise<T> {
    return (await this.requestWithRetry<T>(path, options)).data;
  }

  /** Asks ahead of time for what a screen is about to GET. Never fails, and has no result of its own. */
  warm(path: string, params?: QueryParams, options?: ApiRequestOptions): void {
    this.requestWithRetry(path, { ...options, method: 'GET', params, retries: 1, warm: true }).catch(
      () => {},
    );
  }

  /** The address of a path on the current backend. Sends nothing. */
  url(path: string, params?: QueryParams): string {
    return buildUrl(path, this.config.primaryUrl, params);
  }

  getConfig(): ApiConfig {
    return { ...this.config, headers: { ...this.config.headers } };
  }

  updateConfig(changes: Partial<ApiConfig>): void {
    this.config = {
      ...this.config,
      ...changes,
      headers: { ...this.config.headers, ...changes.headers },
    };
    this.explicitHeaders = { ...this.explicitHeaders, ...changes.headers };
    if (changes.primaryUrl) this.startPreviewHealthCheck();
  }

  registerInterceptors({ request = [], response = [], error = [] }: Partial<InterceptorSet>): void {
    for (const handler of request) this.interceptorManager.request.use(handler);
    for (const handler of response) this.interceptorManager.response.use(handler);
    for (const handler of error) this.interceptorManager.error.use(handler);
  }

  /** Resolves when it is known whether a preview backend answers; at once when none is in use. */
  async previewBackendSettled(): Promise<void> {
    await this.previewProbe;
  }

  /** Tries the primary base URL a few times with pauses between, then the fallback once. */
  async requestWithRetry<T>(path: string, given: ApiRequestOptions = {}): Promise<ApiResponse<T>> {
    const options = this.prepareOptions(path, given);
    const attempts = options.retries ?? this.config.maxRetries;
    const { retryDelays } = this.config;
    const callerStack = new Error().stack?.split('\n').slice(3).join('\n');
    await this.previewProbe;

    const { primaryUrl, enableFallback } = this.config;
    const isPreview = isPreviewBackendUrl(primaryUrl);
    const willTryFallback = enableFallback && (!options.skipFallback || isPreview);

    const tryOnce = (baseUrl: string, attempt: number, isFallback: boolean) => {
      if (options.signal?.aborted) throw cancelled();
      return this.executeFetch<T>(options, {
        url: buildUrl(path, baseUrl, options.params),
        baseUrl,
        config: options,
        attempt,
        isFallback,
        startTime: monotonicNow(),
        callerStack,
        isFinalAttempt: isFallback || (attempt === attempts && !willTryFallback),
        willTryFallback: willTryFallback && !isFallback,
      });
    };

    let failure: unknown;
    for (let attempt = 1; attempt <= attempts; attempt++) {
      try {
        return await tryOnce(primaryUrl, attempt, false);
      } catch (error) {
        if (isCancelledError(error)) throw error;
        failure = error;
      }
      const isHopeless =
        isTimeoutError(failure) || statusCodeOf(failure) === 404 || (isPreview && isNetworkError(failure));
      if (isHopeless) break;
      if (attempt < attempts) await pause(retryDelays[attempt - 1] || 1000);
    }

    const isMissing = statusCodeOf(failure) === 404 && !isPreview;
    if (willTryFallback && !isMissing) {
      try {
        return await tryOnce(this.config.fallbackUrl, 1, true);
      } catch (error) {
        failure = error;
      }
    }
    throw toApiError(failure);
  }

  /** One attempt: the request chain, the transfer, and the response chain or the error chain. */
  async executeFetch<T>(options: ApiRequestOptions, prepared: ApiRequestContext): Promise<ApiResponse<T>> {
    const context = await this.interceptorManager.executeRequest(prepared);
    const { config } = context;
    if (config.warm) {
      this.warmResponses.park(context);
      return { data: undefined as T, status: 0, statusText: '', headers: {} };
    }

    const guard = isLeftToHttpClient(config)
      ? new TransferGuard(LONGEST_WAIT_MS)
      : new TransferGuard(config.timeout, config.signal ?? options.signal);
    try {
      const reply = await this.transfer(context, guard);
      guard.expectBody();
      const response = await guard.race(readReply(reply, context));
      guard.release();
      const endTime = monotonicNow();
      const duration = endTime - context.startTime;
      const answer = { response, request: context, endTime, duration };
      return (await this.interceptorManager.executeResponse(answer)).response as ApiResponse<T>;
    } catch (failure) {
      guard.release();
      if (guard.reason === 'caller') throw cancelled();
      if (guard.reason === 'timeout') throw this.timedOut(context);
      throw await this.interceptorManager.executeError(...this.describeFailure(failure, context));
    }
  }

  private prepareOptions(path: string, options: ApiRequestOptions): ApiRequestOptions {
    const own = options.headers ?? {};
    const market =
      options.marketplace ??
      headerValue(own, MARKET_HEADER) ??
      headerValue(this.config.headers, MARKET_HEADER) ??
      getSelectedMarket();
    const headers = {
      ...withoutHeader(mergeHeaders(this.explicitHeaders, own), MARKET_HEADER),
      ...marketplaceHeaders(market as Market),
    };

    const served = marketOf(headers);
    const params =
      served && isCatalogPath(path) ? catalogQueryParams(this, options.params, served) : options.params;
    const isSemanticSearch = String(params?.semantic_search) === 'true';
    return { ...options, headers, params, timeout: options.timeout ?? getRequestTimeout(isSemanticSearch) };
  }

  private async transfer({ url, config }: ApiRequestContext, guard: TransferGuard): Promise<Response> {
    if (guard.reason) throw cancelled();
    const init = requestInit(config);
    const parked = init.method === 'GET' ? this.warmResponses.take(url, config.headers) : undefined;
    if (parked) {
      guard.signal.addEventListener('abort', parked.abort);
      const reply = await guard.race(parked.reply);
      if (reply) return reply;
    }
    return guard.race(fetch(url, isLeftToHttpClient(config) ? init : { ...init, signal: guard.signal }));
  }

  /** The typed failure and the context for the error chain. */
  private describeFailure(failure: unknown, context: ApiRequestContext): [ApiError, ApiRequestContext] {
    const error = isApiError(failure) ? failure : classifyFetchError(failure);
    const isPreview = isPreviewBackendUrl(context.baseUrl ?? '');
    const endsRequest = error.statusCode === 404 && !(context.willTryFallback && isPreview);
    return [error, endsRequest ? { ...context, isFinalAttempt: true } : context];
  }

  /** Time-outs pass no error chain, so they are logged and reported here. */
  private timedOut(context: ApiRequestContext): TimeoutError {
    const { config, isFallback, isFinalAttempt, willTryFallback } = context;
    const message = `Request timeout: ${redactQuery(context.url)}`;
    if (!config.silent) {
      const isFinal =
        isFinalAttempt || (!isFallback && (!this.config.enableFallback || config.skipFallback === true));
      logger[isFinal ? 'error' : 'warn']({ context: LOG_CONTEXTS.API }, `[API] ${message}`);
      if (isFallback || !(willTryFallback ?? !isFinal)) emitTimeoutRequestEvent(context);
    }
    return new TimeoutError(message);
  }

  private setupDefaultInterceptors(): void {
    const { enableRequestId, enableLogging } = this.config;
    this.registerInterceptors(getCoreInterceptors({ enableRequestId }));
    this.registerInterceptors(
      enableLogging && isDevelopment() ? getWideEventInterceptors() : getRequestEventCaptureInterceptors(),
    );
  }

  /** A preview backend may have been taken down. Then the fallback becomes the primary. */
  private startPreviewHealthCheck(): void {
    const { primaryUrl, enableFallback } = this.config;
    this.previewProbe = null;
    if (!enableFallback || !isPreviewBackendUrl(primaryUrl)) return;
    const probe = isBackendHealthy(primaryUrl).then((isHealthy) => {
      if (this.previewProbe === probe) this.previewProbe = null;
      if (isHealthy || this.config.primaryUrl !== primaryUrl) return;
      const { fallbackUrl } = this.config;
      logger.warn(
        { context: LOG_CONTEXTS.API },
        `[API] Preview backend ${primaryUrl} unreachable — using ${fallbackUrl}`,
      );
      this.config = { ...this.config, primaryUrl: fallbackUrl };
    });
    this.previewProbe = probe;
  }
}

export const createApiClient = (config?: Partial<ApiConfig>): ApiClient => new ApiClient(config);

/** The client that the whole app shares. */
export const apiClient = createApiClient();
