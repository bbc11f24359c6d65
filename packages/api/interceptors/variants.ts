/*
 * Adds the shopper's experiment arm to the requests it concerns, in the address for the top 50 and
 * in the body for search suggestions. Both interceptors check the request before they ask for the
 * arm, and return the context as it was when there is none.
 */
import { DEFAULT_MARKET, MARKET_HEADER } from '@korvanta/marketplace';

import { headerValue } from '../headers';
import { isPlainRecord } from '../records';
import type { RequestInterceptor } from '../types';
import { factsOf, type Getter, type RequestFacts, tolerant } from './matching';

export const isTop50List = ({ method, path, query }: RequestFacts): boolean =>
  method === 'GET' &&
  (path === '/collections/carousel/top_50' ||
    (path === '/deals' && query.get('collectionSlug') === 'top_50'));

/** Asks for the top 50 in the shopper's arm of the ranking experiment, which runs in the US only. */
export const createTop50VariantInterceptor = (
  getVariant: (isWarmUp: boolean) => ReturnType<Getter<string>>,
): RequestInterceptor =>
  tolerant(async (context) => {
    const { headers, warm } = context.config;
    const facts = factsOf(context);
    // A request that names no market counts as one for the default market.
    const isUs = (headerValue(headers, MARKET_HEADER) ?? DEFAULT_MARKET) === 'US';
    // An arm already in the address wins, and the getter is not even called.
    if (!isTop50List(facts) || !isUs || facts.query.has('top50Variant')) return context;
    const variant = await getVariant(warm === true);
    if (!variant) return context;
    // "/deals?collectionSlug=top_50" is continued with "&", a path without a query with "?".
    const separator = context.url.includes('?') ? '&' : '?';
    return { ...context, url: `${context.url}${separator}top50Variant=${encodeURIComponent(variant)}` };
  });

const FIELD = 'suggestion_experiment_variant';

/** Asks for search suggestions in the shopper's arm of the reranking experiment. */
export const createSuggestionRerankerVariantInterceptor = (getVariant: Getter<string>): RequestInterceptor =>
  tolerant(async (context) => {
    const { method, path } = factsOf(context);
    const { body } = context.config;
    // The path matches with or without a final slash. A variant field that exists, even as null,
    // is left alone.
    const isSuggestion =
      method === 'POST' &&
      path.replace(/\/$/, '') === '/search_suggestions' &&
      isPlainRecord(body) &&
      typeof body.query === 'string' &&
      body.query.trim() !== '' &&
      !(FIELD in body);
    if (!isSuggestion) return context;
    const variant = await getVariant();
    return variant
      ? { ...context, config: { ...context.config, body: { ...body, [FIELD]: variant } } }
      : context;
  });
