import { LOG_CONTEXTS, LOG_TAGS } from './logContexts';

/** Which share of the finished requests is logged; the rest only reaches the request-event listener. */
interface TailSampling {
  /** Milliseconds from which a successful request is always logged; 3000 when missing. */
  slowRequestThreshold?: number;
  /** Percentages; 100 when missing. */
  successSampleRate?: number;
  errorSampleRate?: number;
}

interface LoggerConfig {
  allowList: string[];
  blockList: string[];
  tailSampling?: TailSampling;
}

export const loggerConfig: LoggerConfig = {
  allowList: [],
  blockList: [
    LOG_CONTEXTS.API,
    LOG_CONTEXTS.DEALS,
    LOG_CONTEXTS.FILTERS,
    LOG_CONTEXTS.CACHE,
    LOG_CONTEXTS.COLLECTIONS,
    LOG_CONTEXTS.UI,
    LOG_CONTEXTS.SYNC,
    LOG_CONTEXTS.DEBUG,
    LOG_CONTEXTS.NAVIGATION,
    LOG_CONTEXTS.POPUPS,
    LOG_CONTEXTS.DEAL_LIKES,
    LOG_TAGS.VERBOSE,
    LOG_TAGS.TRACE,
  ],
};
