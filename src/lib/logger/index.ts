export { LOG_CONTEXTS, LOG_TAGS, logger } from '@korvanta/utils/logger';
