/*
 * Groups the interceptors into sets of request, response and error handlers, from which a client
 * can be equipped. The default sets are the core set followed by the logging set for development
 * or production. Each call builds new arrays, so changing one set does not touch another. The
 * capture set has no timing handler, so its failure durations count from the start time already in
 * the context.
 */
import type { InterceptorSet } from '../types';
import { loggingErrorInterceptor, loggingRequestInterceptor, loggingResponseInterceptor } from './logging';
import {
  requestEventCaptureErrorInterceptor,
  requestEventCaptureResponseInterceptor,
  wideEventErrorInterceptor,
  wideEventResponseInterceptor,
} from './requestEvents';
import { createSlowRequestInterceptor } from './slowRequest';
import { createRequestIdInterceptor, retryIndicatorInterceptor, timingRequestInterceptor } from './stamps';

/**
 * Without arguments this stamps the start time and watches for slow replies at the default
 * threshold; request ids have to be asked for.
 */
export const getCoreInterceptors = ({
  enableRequestId = false,
  enableSlowRequestMonitoring = true,
}: { enableRequestId?: boolean; enableSlowRequestMonitoring?: boolean } = {}): InterceptorSet => ({
  request: enableRequestId
    ? [timingRequestInterceptor, createRequestIdInterceptor()]
    : [timingRequestInterceptor],
  response: enableSlowRequestMonitoring ? [createSlowRequestInterceptor()] : [],
  error: [],
});

/** Every finished request goes to the log, to its listener and into the crash reporter's trail. */
export const getWideEventInterceptors = (): InterceptorSet => ({
  request: [timingRequestInterceptor],
  response: [wideEventResponseInterceptor],
  error: [wideEventErrorInterceptor],
});

/** Every finished request goes to the listener of request events, when there is one. */
export const getRequestEventCaptureInterceptors = (): InterceptorSet => ({
  request: [],
  response: [requestEventCaptureResponseInterceptor],
  error: [requestEventCaptureErrorInterceptor],
});

/**
 * The retry header goes on first, so the logging handler receives the context that already has it.
 */
export const getDevelopmentLoggingInterceptors = (): InterceptorSet => ({
  request: [retryIndicatorInterceptor, loggingRequestInterceptor],
  response: [loggingResponseInterceptor],
  error: [loggingErrorInterceptor],
});

/**
 * Empty lists rather than nothing, so that it joins like the other sets.
 */
export const getProductionLoggingInterceptors = (): InterceptorSet => ({
  request: [],
  response: [],
  error: [],
});

/**
 * Order matters, as handlers run in list order: the development defaults stamp the time, then mark
 * retries, then log.
 */
const join = (first: InterceptorSet, second: InterceptorSet): InterceptorSet => ({
  request: [...first.request, ...second.request],
  response: [...first.response, ...second.response],
  error: [...first.error, ...second.error],
});

export const getDefaultDevelopmentInterceptors = (): InterceptorSet =>
  join(getCoreInterceptors(), getDevelopmentLoggingInterceptors());

export const getDefaultProductionInterceptors = (): InterceptorSet =>
  join(getCoreInterceptors(), getProductionLoggingInterceptors());
