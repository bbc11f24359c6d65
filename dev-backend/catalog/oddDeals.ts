import type { Deal } from './deal';

const LONG_TITLE =
  'Hollowbrook Edelstahl-Filterkaffeemaschine mit Warmhalteplattenabschaltautomatik und Entkalkungserinnerung, ' +
  'inklusive spülmaschinengeeigneter Doppelwandthermoskanne, 12 Tassen';

/**
 * Odd deals as real lists now and then hold them. They stand at the end of the recommended order, and a search for
 * "Hollowbrook" finds them.
 */
export function oddDeals(deals: readonly Deal[]): Deal[] {
  const like = (
    market: Deal['market'],
    productId: string,
    variant: string,
    title: string,
    odd: object,
  ): Deal[] => {
    const model = deals.find(
      (deal) =>
        deal.market === market &&
        deal.retailer === 'amazon' &&
        /Coffee Maker|kaffeemaschine/i.test(deal.title),
    );
    if (!model) return [];
    const hash = model.hash.replace(/^[^-]+-.{6}/, `${productId}-${variant}`);
    const own = { asin: productId, parent_asin: productId, deal_hash: hash, smart_slug: hash.toLowerCase() };
    const single = { num_variations: undefined, variation_asins: undefined, condition_offers: undefined };
    const wire = { ...model.wire, ...own, ...single, brand: 'Hollowbrook', title, lgbm_score: 0, ...odd };
    return [
      {
        ...model,
        hash,
        productId,
        parentId: productId,
        title,
        brand: 'Hollowbrook',
        variantCount: 0,
        score: 0,
        wire,
      },
    ];
  };

  return [
    // Two variants of one product, which only their hashes tell apart.
    ...like('US', 'B0TWOSIZES', 'small1', 'Hollowbrook Compact Coffee Maker', { size: 'Small' }),
    ...like('US', 'B0TWOSIZES', 'large1', 'Hollowbrook Compact Coffee Maker', { size: 'Large' }),
    ...like('US', 'B0NOPHOTO1', 'oddity', 'Hollowbrook Linen Tea Towels, 4 Pack', {
      image: '',
      image_ids: [],
    }),
    ...like('US', 'B0NOTITLE1', 'oddity', 'Hollowbrook Coffee Maker', { title: '' }),
    ...like('US', 'B0NOPRICE1', 'oddity', 'Hollowbrook Cold Brew Jug', {
      price: null,
      discounted_price: null,
      pessimistic_discounted_price: null,
    }),
    ...like('US', 'B0NOASIN01', 'oddity', 'Hollowbrook Travel Coffee Maker', { asin: undefined }),
    ...like('DE', 'B0LANGERTI', 'oddity', LONG_TITLE, {}),
  ];
}
