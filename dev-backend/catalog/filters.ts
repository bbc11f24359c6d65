import { splitList } from '@korvanta/utils/texts';

import { HOUR } from '../clock';
import type { Deal } from './deal';
import { nameIn, slugOf } from './products';
import { namesOfSize } from './shoeSizes';

/** Query parameters of a deal list, by name. */
export type DealQuery = Record<string, string | undefined>;

type Rule = (deal: Deal, value: string, now: number) => boolean;

/** The English name of an aisle or a part of one, and that of the deal's market. */
const namesOf = (deal: Deal, part: 'aisle' | 'subcategory'): string[] => [
  ...new Set([deal[part], nameIn(deal.market, deal[part])]),
];

export const isInAisle = (deal: Deal, name: string): boolean =>
  [...namesOf(deal, 'aisle'), ...namesOf(deal, 'subcategory')].some((own) => slugOf(own) === slugOf(name));

/** What the app calls the retailer's categories, and what collections and preferences call them. */
const CATEGORY_NAMES: Record<string, string> = {
  tech: 'electronics',
  beauty: 'beauty-and-personal-care',
  household: 'health-and-household',
  'health-and-wellness': 'health-and-household',
  'food-and-grocery': 'grocery-and-gourmet-food',
  snacks: 'grocery-and-gourmet-food',
  'arts-and-crafts': 'arts-crafts-and-sewing',
  clothing: 'clothing-shoes-and-jewelry',
  fashion: 'clothing-shoes-and-jewelry',
  home: 'home-and-kitchen',
  toys: 'toys-and-games',
  sports: 'sports-and-outdoors',
};
/** Retailer categories that are shown as one. */
const ALSO_IN: Record<string, string> = { 'cell-phones-and-accessories': 'electronics' };

function isInCategory(deal: Deal, name: string): boolean {
  const slug = slugOf(name.replace(/_/g, ' ')).replace(/-and-(?=and-)/g, '-');
  const wanted = CATEGORY_NAMES[slug] ?? slug;
  const own = slugOf(deal.category);
  return [own, ALSO_IN[own], slugOf(deal.aisle)].some(
    (candidate) =>
      candidate === wanted || candidate?.replace(/-and-/g, '-') === wanted.replace(/-and-/g, '-'),
  );
}

const isTrue = (value: string) => value === 'true' || value === '1';
const atLeast =
  (read: (deal: Deal) => number): Rule =>
  (deal, value) =>
    read(deal) >= Number(value);
const onlyWhenTrue =
  (read: (deal: Deal) => boolean): Rule =>
  (deal, value) =>
    !isTrue(value) || read(deal);

export const hasPromoCode = (deal: Deal): boolean =>
  deal.codes.length > 0 || deal.discounts.some((kind) => kind.includes('promo'));

const RULES: Record<string, Rule> = {
  percentOff: atLeast((deal) => deal.percentOff),
  min_discount: atLeast((deal) => deal.percentOff),
  max_discount: (deal, value) => deal.percentOff <= Number(value),
  minPrice: atLeast((deal) => deal.price),
  min_price: atLeast((deal) => deal.price),
  maxPrice: (deal, value) => deal.price <= Number(value),
  max_price: (deal, value) => deal.price <= Number(value),
  minRating: atLeast((deal) => deal.rating),
  min_rating: atLeast((deal) => deal.rating),
  minRatingsCount: atLeast((deal) => deal.ratingsCount),
  store: (deal, value) => {
    const stores = splitList(value, ',');
    return stores.length === 0 || stores.includes('all') || stores.includes(deal.retailer);
  },
  platform: (deal, value) => deal.retailer === value.trim().toLowerCase(),
  merchants: (deal, value) => splitList(value, ',').includes(String(deal.wire.merchant_id)),
  condition: (deal, value) => value === 'all' || deal.condition === value,
  categories: (deal, value) => splitList(value, '|').some((name) => isInCategory(deal, name)),
  category: (deal, value) => splitList(value, '|').some((name) => isInCategory(deal, name)),
  subcategories: (deal, value) => splitList(value, '|').some((name) => isInAisle(deal, name)),
  categoryPaths: (deal, value) => {
    const paths = namesOf(deal, 'aisle').flatMap((aisle) =>
      namesOf(deal, 'subcategory').map((part) =>
        slugOf([deal.category, aisle, part, deal.kind ?? ''].join('/')),
      ),
    );
    return splitList(value, '|').some((path) =>
      paths.some((own) => `${own}-`.startsWith(`${slugOf(path)}-`)),
    );
  },
  brandName: (deal, value) =>
    splitList(value, '|').some((name) => deal.brand.toLowerCase() === name.toLowerCase()),
  asins: (deal, value) => splitList(value, ',').includes(deal.productId),
  expiry_hours: (deal, value, now) => deal.endsAt !== null && deal.endsAt <= now + Number(value) * HOUR,
  lowestPrice3Months: onlyWhenTrue((deal) => deal.lowestPrice),
  isAmazonChoice: onlyWhenTrue((deal) => deal.amazonChoice),
  hasWalmartCash: onlyWhenTrue((deal) => Boolean(deal.wire.walmart_cash)),
  hasSubscribeAndSave: (deal, value) => isTrue(value) || !deal.subscribeAndSave,
  knownBrandsOnly: onlyWhenTrue((deal) => deal.knownBrand),
  preferredSizes: (deal, value) => {
    const sizes = parseSizes(value);
    return (
      sizes.length === 0 ||
      deal.sizes.length === 0 ||
      deal.sizes.flatMap(namesOfSize).some((size) => sizes.includes(size))
    );
  },
};

function parseSizes(value: string): unknown[] {
  try {
    const sizes: unknown = JSON.parse(value);
    return Array.isArray(sizes) ? sizes : [];
  } catch {
    return [];
  }
}

/** The offer switches name the kinds of saving that may be in the list; a plain saving counts as a price drop. */
const OFFERS: Record<string, (deal: Deal) => boolean> = {
  hasCoupon: (deal) => deal.discounts.includes('coupon'),
  hasPromoCode,
  hasLightningDeal: (deal) => deal.discounts.includes('lightning_deal'),
  hasExtraDiscount: (deal) => deal.discounts.includes('extra_discount'),
  hasPriceDrop: (deal) => deal.discounts.every((kind) => kind === 'price_drop' || kind === 'extra_discount'),
};

export function filterDeals(deals: Deal[], query: DealQuery, now: number): Deal[] {
  const rules = Object.entries(query).flatMap(([name, value]) => {
    const rule = RULES[name];
    return rule && value ? [(deal: Deal) => rule(deal, value, now)] : [];
  });
  // With every switch off, as in the list of liked deals, none narrows the list.
  const isNarrowed = Object.keys(OFFERS).some((name) => query[name] === 'true');
  const offers = Object.keys(OFFERS).filter((name) => isNarrowed && query[name] !== undefined);
  const wanted = offers.filter((name) => isTrue(query[name] ?? '')).map((name) => OFFERS[name]);
  if (offers.length > 0) rules.push((deal) => wanted.some((isOffer) => isOffer?.(deal)));
  return deals.filter((deal) => rules.every((rule) => rule(deal)));
}
