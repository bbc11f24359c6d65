import { HOUR } from '../clock';
import type { Deal } from './deal';
import { cents } from './money';
import { pictureAddress } from './pictureAddress';
import { Random } from './random';
import { wireCatalogDeal } from './wire';
import { colors } from '../seed/colors';
import { type DealPageSample, dealPageSamples } from '../seed/dealPageSamples';

function sampleDeal(
  sample: DealPageSample,
  now: number,
  place: number,
  colorKey: string,
  size?: string,
): Deal {
  const { title, category, code, verifiedHoursAgo } = sample;
  const productId = place === 0 ? sample.asin : sample.asin.slice(0, -2) + String(place).padStart(2, '0');
  const brand = title.split(' ')[0] ?? '';
  const colorName = colors.find(({ key }) => key === colorKey)?.name ?? '';
  const price = cents(sample.price + place * 0.5);
  const deal: Omit<Deal, 'wire'> = {
    market: 'US',
    retailer: 'amazon',
    hash: `${productId}-sample`,
    productId,
    parentId: sample.asin,
    title: sample.colors ? `${title}, ${colorName}` : title,
    brand,
    knownBrand: false,
    category,
    aisle: '',
    subcategory: '',
    price,
    listPrice: cents(price / 0.6),
    percentOff: 40,
    discounts: code ? [verifiedHoursAgo ? 'manual_promo' : 'affiliate_promo'] : ['price_drop'],
    codes: code ? [code] : [],
    subscribeAndSave: false,
    lowestPrice: true,
    amazonChoice: true,
    rating: 4.5,
    ratingsCount: 310,
    score: 0.3,
    condition: 'new',
    sizes: size ? [size] : [],
    variantCount: 0,
    addedAt: now - (verifiedHoursAgo ?? 6) * HOUR,
    endsAt: now + 40 * HOUR,
  };
  const pictures = Array.from({ length: sample.pictures }, (_, view) =>
    pictureAddress('amazon', `${sample.drawing}-${colorKey}-${brand.toLowerCase()}-${view}`),
  );
  const wire = wireCatalogDeal(deal, { colorName, pictures, random: new Random(productId) });
  return { ...deal, wire: { ...wire, promo_verifier_verified: false } };
}

/** One deal for each sample; the rest of its family are its variants. */
export function sampleDeals(now: number): Deal[] {
  return dealPageSamples.map((sample) => {
    const family = (sample.colors ?? ['sand'])
      .flatMap((color) => (sample.sizes ?? [undefined]).map((size) => ({ color, size })))
      .map(({ color, size }, place) => sampleDeal(sample, now, place, color, size));
    for (const member of family) {
      member.variants = family.filter((other) => other !== member);
      if (family.length > 1) member.wire.num_variations = family.length;
    }
    return family[0]!;
  });
}
