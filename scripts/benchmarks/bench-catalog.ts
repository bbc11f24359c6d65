/**
 * How long a page of the catalog takes from its parsed reply to what a list of cards shows:
 * `npm run bench:catalog`. Fails when making records of a reply costs more than three times its parsing.
 */
import { platformDeals } from '@korvanta/api/endpoints/rawDealLists';
import { normalizeCatalogResponse } from '@korvanta/api/marketplace/catalog';
import type { ProductDeal } from '@korvanta/utils';
import { formatPrice } from '@korvanta/utils/currency';
import { resolveProductBadgePlan } from '@korvanta/utils/deals/badgePlan';
import { getRemainingTime } from '@korvanta/utils/deals/dealExpiry';
import {
  calculateDiscountPercentage,
  getDiscountedPrice,
  getRetailPrice,
  shouldShowCrossedOffPrice,
} from '@korvanta/utils/deals/dealPricing';

import { generateDeals } from '../../dev-backend/catalog/generate';

const DEALS = 1000;
/** The first rounds only warm the engine up. */
const WARM_UP = 20;
const ROUNDS = 60;
const LIMIT = 3;

function badgePlan(deal: ProductDeal) {
  return resolveProductBadgePlan({
    surface: 'list',
    hasCountdown: getRemainingTime(deal.expired_at) !== null,
    isDeal: Boolean(deal.is_deal),
    seasonalBadgeIds: ['black-friday'],
    showSponsored: true,
    isSponsored: Boolean(deal.is_sponsored),
    quality: {
      isAmazonsChoice: deal.is_amazon_choice,
      qualityBadges: deal.quality_badges,
      platform: deal.platform,
      isBestSeller: deal.is_bestseller,
      lowestPrice3Months: Boolean(deal.lowest_price_3_months),
      boughtPastMonth: deal.bought_past_month,
      isNameBrand: Boolean(deal.is_name_brand),
      todayTopDealsPosition: deal.today_top_deals_position,
      hideTopDealsPosition: false,
    },
  });
}

function priceLine(deal: ProductDeal) {
  const price = formatPrice(getDiscountedPrice(deal), deal.currency);
  const crossedOff = shouldShowCrossedOffPrice(deal) && formatPrice(getRetailPrice(deal), deal.currency);
  return [price, crossedOff, Math.round(calculateDiscountPercentage(deal))];
}

/** Median times of the steps, in milliseconds; each step gets what the one before it made. */
function medians(...steps: ((input: never) => unknown)[]): number[] {
  const times = steps.map((): number[] => []);
  for (let round = 0; round < WARM_UP + ROUNDS; round += 1) {
    let value: unknown;
    steps.forEach((step, index) => {
      const start = performance.now();
      value = step(value as never);
      if (round >= WARM_UP) times[index]!.push(performance.now() - start);
    });
  }
  return times.map((list) => list.sort((one, other) => one - other)[ROUNDS / 2]!);
}

const generated = generateDeals(Date.now());
const page = Array.from({ length: DEALS }, (_, index) => generated[index % generated.length]!.wire);
const reply = JSON.stringify({ deals: page, has_more: true });

const parse = (): { deals: unknown } => JSON.parse(reply);
function normalise(data: { deals: unknown }): ProductDeal[] {
  normalizeCatalogResponse(data);
  return platformDeals(data.deals);
}

const [parsing = 0, normalising = 0] = medians(parse, normalise);
const deals = normalise(parse());
const [planning = 0] = medians(() => deals.map(badgePlan));
const [pricing = 0] = medians(() => deals.map(priceLine));

const ratio = normalising / parsing;
const perDeal = (total: number) => `${((total / DEALS) * 1000).toFixed(2)} µs per deal`;
console.log(`${DEALS} raw deals, ${Math.round(reply.length / 1024)} KB, median of ${ROUNDS} rounds`);
console.log(`JSON.parse   ${parsing.toFixed(2)} ms`);
console.log(`normalise    ${normalising.toFixed(2)} ms, ${ratio.toFixed(2)} times as much`);
console.log(`badge plan   ${perDeal(planning)}`);
console.log(`price line   ${perDeal(pricing)}`);

if (ratio > LIMIT) {
  console.error(`Normalising may cost ${LIMIT} times as much as parsing.`);
  process.exitCode = 1;
}
