import assert from 'node:assert/strict';

import { getMarketplaceCapabilities } from '@korvanta/marketplace';
import { getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';

import type { ReportedEvent } from '../dev-backend/backend';

/** Tells whether a property is as it should be; `holder` is the record that it stands in. */
type Check = (value: unknown, holder: Record<string, unknown>) => boolean;
interface Shape {
  [property: string]: Check | Shape;
}

const text: Check = (value) => typeof value === 'string' && value.trim() !== '';
const number: Check = (value) => Number.isFinite(value);
const amount: Check = (value) => Number(value) > 0;
const flag: Check = (value) => typeof value === 'boolean';
const place: Check = (value) => Number.isInteger(value) && Number(value) > 0;
/** The top tab's address says "top", but events have another name for it. */
const source: Check = (value, holder) => text(value, holder) && value !== 'unknown' && value !== 'top';
const sources: Check = (value, holder) => Array.isArray(value) && value.every((one) => source(one, holder));
/** The arm of another list would be as wrong as none for a list that has one. */
const none: Check = (value) => value === undefined;
const placed: Check = (value) =>
  Array.isArray(value) && value.every((item) => misfitsOf(item, { served_rank: place }).length === 0);
const ownCurrency: Check = (value, { deal_hash }) =>
  value === getMarketplaceCapabilities(getAffiliateMarket({ deal_hash: String(deal_hash) })).currency;

const saved: Check = (value, { retail_price, discounted_price }) =>
  value === Math.max(0, Math.round((Number(retail_price) - Number(discounted_price)) * 100) / 100);

const origin = { source, source_path_breakdown: sources };
/** Products as an advertising service lists them, known by what stands under `id`. */
const known =
  (id: string): Check =>
  (value) =>
    Array.isArray(value) && value.every((item) => misfitsOf(item, { [id]: text }).length === 0);
/** Some products have no ASIN. */
const product = { deal_hash: text };
const pricedProduct = { ...product, price: number, currency: ownCurrency };
const answer = { ...product, response: text, is_first_feedback: flag, ...origin };

/**
 * The events that the business steers by: their name, for which of them the line holds, and the properties that
 * must be there.
 */
const FIGURES: readonly (readonly [event: string, where: Record<string, RegExp>, shape: Shape])[] = [
  ['clicked_deal_card', {}, { deal: product, ...origin }],
  ['clicked_deal_card', { source: /^home$/ }, { deal: pricedProduct, slate_id: text, exploreVariant: text }],
  ['clicked_deal_card', { source: /_collection$/ }, { exploreVariant: none }],
  ['clicked_deal_card', { source: /^search/ }, { deal: pricedProduct, search_id: text, searchVariant: text }],
  [
    'clicked_deal_card',
    { source: /^similar_page$/ },
    { similar_id: text, similar_displayed_position: place },
  ],
  ['clicked_external_deal', {}, { deal: pricedProduct, retailer: text, ...origin }],
  ['liked_deal', {}, { deal: pricedProduct, ...origin }],
  ['share_button_tapped', {}, { deal: product, ...origin }],
  ['shared_deal', {}, { deal: product, share_method: text, ...origin }],

  ['search_suggestions_shown', {}, { suggestion_session_id: text, prefix: text, items: placed }],
  ['performed_search', {}, { query: text, search_id: text, trigger_reason: text, result_count: number }],
  ['search_results_page', {}, { search_id: text, page: place, items: placed }],
  ['feed_slate_view', {}, { slate_id: text, page: place, feed_variant: text, items: placed }],
  ['similar_results_page', {}, { similar_id: text, items: placed }],

  ['user_signed_up', {}, { method: text }],
  ['daily_spin_completed', {}, { won_amount: number }],
  ['deal_feedback_negative', {}, answer],
  ['deal_feedback_positive', {}, answer],
  [
    'deal_feedback_positive',
    { response: /^bought$/ },
    { event_id: text, discounted_price: number, savings_amount: saved, currency: ownCurrency },
  ],

  ['fb_mobile_add_to_wishlist', {}, { _valueToSum: amount, fb_content_id: text }],
  ['fb_mobile_initiated_checkout', {}, { _valueToSum: amount, fb_content_id: text }],
  ['add_to_wishlist', {}, { value: amount, items: known('item_id') }],
  ['begin_checkout', {}, { value: amount, items: known('item_id') }],
  ['VIEW_CONTENT', {}, { CONTENTS: known('CONTENT_ID') }],
  ['ADD_TO_WISHLIST', {}, { VALUE: amount, CONTENTS: known('CONTENT_ID') }],
  ['CHECK_OUT', {}, { VALUE: amount, CONTENTS: known('CONTENT_ID') }],
];

/** Goes with every event of product analytics, whoever is signed in. */
const PHONE = { app_jsVersion: text, ota_updateId: text };

function misfitsOf(holder: unknown, shape: Shape): string[] {
  const record = Object(holder) as Record<string, unknown>;
  return Object.entries(shape).flatMap(([name, expected]) => {
    const value = record[name];
    if (typeof expected === 'object') return misfitsOf(value, expected).map((misfit) => `${name}.${misfit}`);
    return expected(value, record) ? [] : `${name}: ${JSON.stringify(value)}`;
  });
}

/** Fails with what the events lack that the business steers by. */
export function assertFigures(events: readonly ReportedEvent[]): void {
  const misfits = events.flatMap(({ service, name, properties }) => {
    const shapes = FIGURES.filter(
      ([event, where]) =>
        event === name && Object.entries(where).every(([key, value]) => value.test(String(properties[key]))),
    ).map(([, , shape]) => shape);
    return [...shapes, ...(service === 'posthog' ? [PHONE] : [])].flatMap((shape) =>
      misfitsOf(properties, shape).map((misfit) => `${name} from ${properties.source} has ${misfit}`),
    );
  });
  assert.deepEqual([...new Set(misfits)], []);
}

/** The names of the table's events that are not among these. */
export const figuresMissingIn = (events: readonly ReportedEvent[]): string[] =>
  [...new Set(FIGURES.map(([event]) => event))].filter((event) => !events.some(({ name }) => name === event));
