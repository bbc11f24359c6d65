import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { redactLink, redactLinkParams } from '@/lib/redactLink';
import { reportException } from '@korvanta/utils/crashReporter';
import type { FilterState } from '@korvanta/utils/deals/filterState';
import { errorText } from '@korvanta/utils/errorText';

import type { LinkParams } from './linkFilters';

export const SCREEN_LOG = { context: LOG_CONTEXTS.UI };

const describe = (error: unknown) => ({
  error_message: errorText(error),
  error_name: error instanceof Error ? error.name : 'Unknown',
});

export function reportDamagedRecord(error: unknown, text: string, recoveredSlug: string | undefined): void {
  logger.error(SCREEN_LOG, '[CollectionScreen] Failed to parse collection JSON');
  const shown = redactLink(text);
  reportException(error, {
    tags: {
      error_location: 'collection_json_parse',
      param_length_bucket: text.length > 1000 ? 'large' : 'normal',
    },
    extra: {
      collection_param_preview: shown.slice(0, 500),
      collection_param_length: text.length,
      starts_with: shown.slice(0, 20),
      ends_with: shown.slice(-20),
      recovered_slug: recoveredSlug,
      error_message: describe(error).error_message,
    },
  });
}

export function reportFailedLookup(error: unknown, link: LinkParams): void {
  logger.error(SCREEN_LOG, '[CollectionScreen] Failed to fetch collection by slug', error);
  const { slug, from, categories, sort_by, percent_off } = redactLinkParams(link);
  reportException(error, {
    tags: { error_location: 'collection_fetch_by_slug', collection_slug: slug || 'unknown' },
    extra: {
      slug,
      from_param: from,
      has_other_params: Boolean(categories || sort_by || percent_off),
      ...describe(error),
      is_network_error: /[Nn]etwork|fetch/.test(describe(error).error_message),
    },
  });
}

const REPORTED_PARAMS = [
  'categories',
  'sort_by',
  'percent_off',
  'min_price',
  'max_price',
  'has_coupon',
  'aisearch',
  'query',
];

export function reportFailedResolution(error: unknown, link: LinkParams): void {
  logger.error(SCREEN_LOG, '[CollectionScreen] Failed to load collection filters', error);
  const params = redactLinkParams(link);
  reportException(error, {
    tags: {
      error_location: 'collection_filter_load',
      is_deep_link: String(Boolean(params.slug)),
      collection_slug: params.slug || 'in_app_nav',
      has_price_filters: String(Boolean(params.min_price || params.max_price)),
      has_category_filters: String(Boolean(params.categories)),
    },
    extra: {
      slug: params.slug,
      from_param: params.from,
      has_collection_object: Boolean(params.collection),
      url_params: {
        ...Object.fromEntries(REPORTED_PARAMS.map((name) => [name, params[name]])),
        is_amazons_choice: params.is_amazons_choice || params.is_amazon_choice,
      },
      ...describe(error),
      error_stack: error instanceof Error ? error.stack?.slice(0, 500) : undefined,
    },
  });
}

/** The properties of `collection_deep_link_opened`. */
export function buildCollectionLinkEvent(params: LinkParams, filters: FilterState) {
  const { categories, percentageOff, priceRange, isAmazonChoice, sortBy } = filters;
  return {
    slug: params.slug,
    has_price_range: Boolean(params.min_price || params.max_price),
    has_categories: Boolean(params.categories),
    has_amazon_choice: params.is_amazons_choice === 'true' || params.is_amazon_choice === 'true',
    has_percent_off: Boolean(params.percent_off),
    has_sort: Boolean(params.sort_by),
    filters_applied: { categories: categories.length, percentageOff, priceRange, isAmazonChoice, sortBy },
  };
}
