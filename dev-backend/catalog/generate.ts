import { getMarketplaceCapabilities, MARKETS, type Market } from '@korvanta/marketplace';

import { HOUR, MINUTE } from '../clock';
import type { Deal, DiscountKind, Retailer } from './deal';
import { extrasOf } from './extras';
import { cents, marketPrice } from './money';
import { pictureAddress } from './pictureAddress';
import { comesInColors, products, type Product } from './products';
import { Random } from './random';
import { shoeSizesIn } from './shoeSizes';
import { wireCatalogDeal, wireItemDeal } from './wire';
import { type Brand, brandsFor, outerBrands } from '../seed/brands';
import { type Color, colors } from '../seed/colors';

interface Range {
  retailer: Retailer;
  market: Market;
  /** Deals for each product that the retailer carries. */
  copies: number;
  carries(product: Product, index: number): boolean;
}

const HOME = ['Home & Kitchen', 'Patio, Lawn & Garden', 'Office Products'];
const TECH = ['Electronics', 'Cell Phones & Accessories', 'Video Games'];
const always = () => true;
const every = (step: number, offset: number) => (_: Product, index: number) => index % step === offset;

/** Which retailer offers how much in which market. */
const RANGES: Range[] = [
  { retailer: 'amazon', market: 'US', copies: 4, carries: always },
  { retailer: 'walmart', market: 'US', copies: 1, carries: every(2, 0) },
  { retailer: 'bestbuy', market: 'US', copies: 2, carries: ({ category }) => TECH.includes(category) },
  { retailer: 'ebay', market: 'US', copies: 1, carries: every(4, 1) },
  { retailer: 'wayfair', market: 'US', copies: 2, carries: ({ category }) => HOME.includes(category) },
  { retailer: 'target', market: 'US', copies: 1, carries: every(5, 3) },
  ...MARKETS.filter((market) => market !== 'US').map((market): Range => {
    const established = getMarketplaceCapabilities(market).stage === 'prod';
    return { retailer: 'amazon', market, copies: 1, carries: established ? always : every(2, 1) };
  }),
];

/** Every generated deal; the same at each start but for its dates, which follow the clock. */
export function generateDeals(now: number): Deal[] {
  const usedPictures = new Set<string>();
  return RANGES.flatMap(({ retailer, market, copies, carries }) =>
    products
      .filter(carries)
      .flatMap((product) =>
        Array.from({ length: copies }, (_, copy) =>
          createDeal(product, retailer, market, copy, now, usedPictures),
        ),
      ),
  );
}

/** The deals of the brands that the feeds pass over, all at Amazon in the US. */
export function generateOuterDeals(now: number): Deal[] {
  const usedPictures = new Set<string>();
  return outerBrands.flatMap(({ category, dealCount, ...brand }, place) => {
    const range = products.filter((product) => !category || product.category === category);
    return Array.from({ length: dealCount }, (_, copy) =>
      createDeal(
        range[(place + copy) % range.length] as Product,
        'amazon',
        'US',
        copy,
        now,
        usedPictures,
        brand,
      ),
    );
  });
}

const CONDITIONS: Partial<Record<Retailer, number>> = { ebay: 0.45, amazon: 0.05 };
const CLOTHES = /Clothing$/;
const SHOES = /Shoes$/;

function createDeal(
  product: Product,
  retailer: Retailer,
  market: Market,
  copy: number,
  now: number,
  usedPictures: Set<string>,
  maker?: Brand,
): Deal {
  const random = new Random(`${retailer} ${market} ${product.name} ${copy}${maker?.name ?? ''}`);
  const brands = maker ? [maker] : brandsFor(product.category);
  const brand = brands[(random.whole(0, 9) + copy) % brands.length] as (typeof brands)[number];
  // No two deals of a market look alike, for as long as the colours last.
  const look = ({ key }: Color) => [market, product.picture, key, brand.slug].join();
  const drawn = random.pick(colors);
  const color = [drawn, ...colors].find((other) => !usedPictures.has(look(other))) ?? drawn;
  usedPictures.add(look(color));
  const percentOff = random.pick([10, 12, 15, 18, 20, 22, 25, 28, 30, 33, 35, 40, 42, 45, 50, 55, 60, 70]);
  const listPrice = marketPrice(product.price * (0.85 + random.next() * 0.4), market);
  const price =
    market === 'JP'
      ? Math.round((listPrice * (100 - percentOff)) / 100)
      : cents((listPrice * (100 - percentOff)) / 100);
  const discounts = pickDiscounts(random, retailer);
  const hasCode = discounts.some((kind) => kind.endsWith('promo') || kind === 'promo_code');
  const isLightning = discounts.includes('lightning_deal');
  const productId = productIdAt(retailer, random);
  const suffix = getMarketplaceCapabilities(market).hash_suffix;

  const deal: Omit<Deal, 'wire'> = {
    market,
    retailer,
    hash:
      retailer === 'amazon'
        ? `${productId}-${random.text(6).toLowerCase()}${suffix}`
        : `${retailer}:${productId}`,
    productId,
    parentId: retailer === 'amazon' ? `B0${random.text(8)}` : '',
    title: titleOf(product, brand.name, market === 'DE', color),
    brand: brand.name,
    knownBrand: brand.known,
    category: product.category,
    aisle: product.aisle,
    subcategory: product.subcategory,
    kind: product.kind,
    price,
    listPrice,
    percentOff,
    discounts,
    codes: hasCode ? [`${percentOff}${random.text(6, 'ABCDEFGHJKLMNPRSTUVWXYZ')}`] : [],
    subscribeAndSave:
      retailer === 'amazon' && /Grocery|Health|Pet|Baby|Beauty/.test(product.category) && random.chance(0.3),
    lowestPrice: random.chance(0.25),
    amazonChoice: retailer === 'amazon' && random.chance(0.2),
    rating: random.whole(36, 49) / 10,
    ratingsCount: Math.round(10 ** (1 + random.next() * 4)),
    score: random.next(),
    condition: random.chance(CONDITIONS[retailer] ?? 0) ? 'renewed' : 'new',
    ...sizesAndVariants(product, retailer, market, random),
    addedAt: now - random.whole(1, 96) * HOUR,
    // Until the catalog is renewed, some lightning deals end in every hour.
    endsAt: isLightning
      ? now + random.whole(0, 11) * HOUR + random.whole(5, 55) * MINUTE
      : random.chance(0.12)
        ? null
        : now + random.whole(3, random.chance(0.3) ? 12 : 9 * 24) * HOUR,
  };
  const pictures = [1, 2, 3, 4].map((view) =>
    pictureAddress(retailer, [product.picture, color.key, brand.slug, view].join('-')),
  );
  const looks = {
    colorName: comesInColors(product) ? color[market === 'DE' ? 'german' : 'name'] : undefined,
    pictures,
    random,
  };
  const finished: Deal = {
    ...deal,
    wire: retailer === 'amazon' ? wireCatalogDeal(deal, looks) : wireItemDeal(deal, looks),
  };
  Object.assign(finished.wire, extrasOf(finished));
  return finished;
}

/** Only at Amazon is there a choice, of every size that the deal names and of some colours. */
function sizesAndVariants(product: Product, retailer: Retailer, market: Market, random: Random) {
  const sizes = CLOTHES.test(product.subcategory)
    ? ['XS', 'S', 'M', 'L', 'XL'].slice(random.whole(0, 1), random.whole(3, 5))
    : SHOES.test(product.subcategory)
      ? shoeSizesIn(market).slice(random.whole(0, 2))
      : [];
  if (retailer !== 'amazon') return { sizes: sizes.slice(-2, -1), variantCount: 0 };
  const otherColors = comesInColors(product) ? random.whole(0, 4) : 0;
  return { sizes, variantCount: Math.max(sizes.length - 1, 0) + otherColors };
}

function titleOf(product: Product, brand: string, isGerman: boolean, color: Color): string {
  const parts = isGerman ? [`${brand} ${product.germanName}`] : [`${brand} ${product.name}`, product.details];
  return [...parts, ...(comesInColors(product) ? [isGerman ? color.german : color.name] : [])].join(', ');
}

/** One kind of saving for most deals, two that go together for some, none for the rest. */
function pickDiscounts(random: Random, retailer: Retailer): DiscountKind[] {
  const roll = random.next();
  if (retailer !== 'amazon') {
    if (roll < 0.2) return ['coupon'];
    if (roll < 0.28 && retailer === 'ebay') return ['promo_code'];
    return roll < 0.6 ? ['price_drop'] : [];
  }
  if (roll < 0.1) return ['affiliate_promo'];
  if (roll < 0.18) return ['page_promo'];
  if (roll < 0.22) return ['manual_promo'];
  if (roll < 0.27) return ['coupon', 'page_promo'];
  if (roll < 0.43) return ['coupon'];
  if (roll < 0.55) return ['lightning_deal'];
  if (roll < 0.57) return ['lightning_deal', 'affiliate_promo'];
  if (roll < 0.61) return ['extra_discount'];
  return roll < 0.85 ? ['price_drop'] : [];
}

function productIdAt(retailer: Retailer, random: Random): string {
  if (retailer === 'amazon') return `B0${random.text(8)}`;
  const digits = { bestbuy: 7, ebay: 12, target: 8 }[retailer as string] ?? 9;
  return `${random.whole(1, 9)}${random.text(digits - 1, '0123456789')}`;
}
