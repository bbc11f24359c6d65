import type { Deal } from './deal';
import { cents } from './money';
import { colors } from '../seed/colors';

const LAST = 'ABCDEFGHJKLMNPQRSTUVWXYZ0123456789';

/** Product ids of a product's other sizes and colours: like its own, but for the last character. */
export function variantIds(productId: string, count: number): string[] {
  const last = LAST.indexOf(productId.slice(-1));
  return Array.from(
    { length: count },
    (_, index) => productId.slice(0, -1) + LAST[(last + index + 1) % LAST.length],
  );
}

/** The other sizes and colours of a deal, each a deal of its own. Its own colour comes in every size. */
export function variantsOf(deal: Deal): Deal[] {
  if (deal.variants) return deal.variants;
  const ids = Array.isArray(deal.wire.variation_asins) ? (deal.wire.variation_asins as string[]) : [];
  const nameIn = deal.market === 'DE' ? 'german' : 'name';
  const ownColor = colors.findIndex((color) => color[nameIn] === deal.wire.color);
  const otherSizes = Math.max(deal.sizes.length - 1, 0);
  return ids.map((id, index) => {
    const size = deal.sizes[(index + 1) % deal.sizes.length];
    const color = colors[(ownColor + Math.max(index + 1 - otherSizes, 0)) % colors.length];
    const hash = deal.hash.replace(deal.productId, id);
    const price = cents(deal.price * (1 + (index % 3) * 0.04));
    const repaint = (address: unknown) =>
      typeof address === 'string' && ownColor >= 0
        ? address.replace(`-${colors[ownColor]?.key}-`, `-${color?.key}-`)
        : address;
    return {
      ...deal,
      hash,
      productId: id,
      price,
      wire: {
        ...deal.wire,
        asin: id,
        deal_hash: hash,
        title: deal.title.replace(String(deal.wire.color), color?.[nameIn] ?? ''),
        color: color?.[nameIn],
        ...(size && { size }),
        image: repaint(deal.wire.image),
        image_ids: (deal.wire.image_ids as unknown[]).map(repaint),
        discounted_price: price,
        pessimistic_discounted_price: price,
      },
    };
  });
}
