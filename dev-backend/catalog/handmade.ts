import { DAY, HOUR } from '../clock';
import type { Deal, WireDeal } from './deal';
import { moneyOf } from './money';
import { MEDIA } from './pictureAddress';
import { foodDeals } from '../seed/calendar';
import { customDeals } from '../seed/handmadeDeals';

/** What the lists need to know of a deal that nobody generated. */
function handmade(
  wire: WireDeal,
  details: Partial<Deal> & Pick<Deal, 'title' | 'category' | 'price' | 'listPrice'>,
): Deal {
  return {
    market: 'US',
    retailer: 'custom',
    hash: wire.deal_hash,
    productId: wire.deal_hash.split(/[:_]/)[1] ?? '',
    parentId: wire.deal_hash,
    brand: '',
    knownBrand: false,
    aisle: '',
    subcategory: '',
    percentOff: details.listPrice ? Math.round(100 - (details.price / details.listPrice) * 100) : 0,
    discounts: [],
    codes: [],
    subscribeAndSave: false,
    lowestPrice: false,
    amazonChoice: false,
    rating: 4.4,
    ratingsCount: 120,
    score: 0.5,
    condition: 'new',
    sizes: [],
    variantCount: 0,
    addedAt: 0,
    endsAt: null,
    wire,
    ...details,
  };
}

export function handmadeDeals(now: number): Deal[] {
  const iso = (time: number) => new Date(time).toISOString();
  const picture = (id: string, view: number) => `${MEDIA}deals/${id}-${view}.jpg`;

  const custom = customDeals.map((seed, index) => {
    const endsAt = now + (index + 1) * 15 * HOUR;
    const codes = seed.code ? [seed.code] : [];
    const wire: WireDeal = {
      product_id: seed.id,
      deal_hash: `custom:${seed.id}`,
      platform: seed.platform,
      is_custom: true,
      ...moneyOf('US'),
      product_url: seed.url,
      title: seed.title,
      brand_name: seed.brand,
      image: picture(seed.picture, 1),
      image_ids: [picture(seed.picture, 2)],
      category: seed.category,
      price: seed.listPrice,
      list_price: seed.listPrice,
      discounted_price: seed.price,
      discounts: codes.length > 0 ? ['promo_code'] : [],
      ...(codes[0] && { promo_code: codes[0] }),
      badges: [],
      cta_text: `Get it at ${seed.brand}`,
      custom_text: seed.text,
      created_at: iso(now - 5 * HOUR),
      expiry_date: iso(endsAt),
      ratings_count: 120,
      avg_rating: 4.4,
    };
    const { title, category, price, listPrice } = seed;
    return handmade(wire, {
      title,
      category,
      price,
      listPrice,
      codes,
      endsAt,
      addedAt: now - 5 * HOUR,
      score: 0.4 + index / 20,
    });
  });

  const food = foodDeals.map((seed, index) => {
    const day = (offset: number) => iso(now + offset * DAY).slice(0, 10);
    const endsAt = Date.parse(`${day(seed.end)}T23:59:59Z`);
    const title = `${seed.title} at ${seed.restaurant}`;
    const claim = [
      seed.text,
      'How to claim it:',
      "1. Open the restaurant's app and sign in.",
      '2. Add the offer to your bag.',
      ...(seed.code ? [`Promo code: ${seed.code}`] : []),
      `Valid: ${seed.start === seed.end ? day(seed.end) : `${day(seed.start)} – ${day(seed.end)}`}`,
      'Region: participating restaurants in the United States',
    ].join('\n');
    const wire: WireDeal = {
      product_id: `food-${index + 1}`,
      deal_hash: `fooddeal_${index + 1}`,
      platform: 'custom',
      is_custom: true,
      ...moneyOf('US'),
      product_url: '',
      title,
      brand_name: seed.restaurant,
      image: picture(`${seed.picture}-coral-korvanta`, 2),
      category: 'Food & Grocery',
      price: 0,
      discounted_price: 0,
      discounts: seed.code ? ['promo_code'] : [],
      ...(seed.code && { promo_code: seed.code }),
      custom_text: claim,
      created_at: iso(now + seed.start * DAY),
      expiry_date: iso(endsAt),
    };
    return handmade(wire, { title, category: 'Food & Grocery', price: 0, listPrice: 0, endsAt });
  });

  /** A Walmart deal as the main catalog sometimes sends it: told by its hash alone, without an ASIN. */
  const withoutAsin = handmade(
    {
      deal_hash: 'walmart:987654321',
      ...moneyOf('US'),
      title: 'Hollowbrook Enameled Dutch Oven, 6 qt',
      brand: 'Hollowbrook',
      image: picture('pot-cherry-hollowbrook', 1),
      category: 'Home & Kitchen',
      price: 89,
      list_price: 119,
      discounted_price: 69,
      discount_percentage: 42,
      discounts: ['price_drop'],
      is_deal: true,
      condition: 'new',
      created_at: iso(now - 3 * HOUR),
      expired_at: iso(now + 2 * DAY),
    },
    {
      retailer: 'walmart',
      title: 'Hollowbrook Enameled Dutch Oven, 6 qt',
      category: 'Home & Kitchen',
      price: 69,
      listPrice: 119,
      discounts: ['price_drop'],
      endsAt: now + 2 * DAY,
      score: 0.7,
    },
  );
  return [...custom, ...food, withoutAsin];
}
