import { normalizeProductAttribute } from './productAttributes';
import type { ProductDeal } from './productDeal';
import { compareSizes } from './sizeOrder';

export interface SizeOption {
  size: string;
  deal: ProductDeal;
}

type Family = readonly ProductDeal[];

const ownColour = (deal: ProductDeal) => normalizeProductAttribute(deal.color)?.toLowerCase();
const sizeKey = (deal: ProductDeal) => normalizeProductAttribute(deal.size)?.toLowerCase();
const hasPromoCode = (deal: ProductDeal) =>
  [...(deal.codes ?? []), deal.promo_code].some((code) => code?.trim());

/** A member that names no colour has that of its picture, if the family shows just one colour with it. */
function colourResolver(family: Family): (member: ProductDeal) => string | undefined {
  const coloursByImage = new Map<string, Set<string>>();
  for (const member of family) {
    const colour = ownColour(member);
    if (!colour || !member.image) continue;
    coloursByImage.set(member.image, (coloursByImage.get(member.image) ?? new Set<string>()).add(colour));
  }
  return (member) => {
    const [seen, another] = coloursByImage.get(member.image ?? '') ?? [];
    return ownColour(member) ?? (another ? undefined : seen);
  };
}

function sameColourSizes(
  deal: ProductDeal,
  variants: Family,
  accepts = (_: ProductDeal) => true,
): SizeOption[] {
  const family = [deal, ...variants];
  const colour = colourResolver(family)(deal);
  const hasColour = (member: ProductDeal) =>
    ownColour(member) === colour && (colour !== undefined || (!!deal.image && member.image === deal.image));

  const options = new Map<string, SizeOption>();
  for (const member of family) {
    const size = normalizeProductAttribute(member.size);
    if (!size || !member.asin || options.has(size.toLowerCase())) continue;
    if (member === deal || (hasColour(member) && accepts(member))) {
      options.set(size.toLowerCase(), { size, deal: member });
    }
  }
  return options.size < 2 ? [] : [...options.values()].sort((a, b) => compareSizes(a.size, b.size));
}

/** The sizes of the viewed colour that have a promo code, and the deal's own: at least two, or none. */
export function getSizeOptions(deal: ProductDeal, variants: Family = deal.variants ?? []): SizeOption[] {
  return sameColourSizes(deal, variants, hasPromoCode);
}

/** One deal for each other colour or look, in the viewed size where there is one. */
export function getColourOptions(deal: ProductDeal, variants: Family = deal.variants ?? []): ProductDeal[] {
  const colourOf = colourResolver([deal, ...variants]);
  const groupOf = (member: ProductDeal) =>
    colourOf(member) ?? (member.image ? `image:${member.image}` : `asin:${member.asin}`);
  const viewedGroup = groupOf(deal);
  const viewedSizes = new Set(sameColourSizes(deal, variants).map((option) => sizeKey(option.deal)));
  const hasViewedSize = (member: ProductDeal) => !!sizeKey(deal) && sizeKey(member) === sizeKey(deal);

  const kept = new Map<string, ProductDeal>();
  for (const variant of variants) {
    if (!variant.asin || variant.asin === deal.asin) continue;
    const isViewed = groupOf(variant) === viewedGroup;
    if (isViewed && viewedSizes.has(sizeKey(variant))) continue;
    const group = isViewed ? `${viewedGroup}|${variant.asin}` : groupOf(variant);
    const earlier = kept.get(group);
    if (!earlier || (hasViewedSize(variant) && !hasViewedSize(earlier))) kept.set(group, variant);
  }
  return [...kept.values()];
}

/** The chosen variant with the rest of its family, so that the choice can be made again from there. */
export function withSiblings(chosen: ProductDeal, seed: ProductDeal, variants: Family): ProductDeal {
  const siblings = new Map<string, ProductDeal>();
  for (const member of [seed, ...variants]) {
    if (member.asin && member.asin !== chosen.asin) siblings.set(member.asin, { ...member, variants: [] });
  }
  return { ...chosen, variants: [...siblings.values()] };
}
