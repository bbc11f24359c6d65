import { getRetailerIconColor } from '@korvanta/utils/deals/dealRetailer';
import { linkedRetailersFromBackend } from '@korvanta/utils/deals/productAttributes';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { capitalized } from '@korvanta/utils/texts';

/** Halves go up, also where the binary fraction lies just below them. */
const toCents = (value: number) => Math.round(Number((value * 100).toFixed(6))) / 100;

/** What a deal earns, as the texts of its pills. */
export function commissionFigures(deal: ProductDeal): { kind: string; text: string }[] {
  const percent = (value: number) => `${toCents(value)}%`;
  const figure = (kind: string, value: number | null | undefined, write: typeof percent) =>
    value && value > 0 ? [{ kind, text: write(value) }] : [];
  return [
    ...figure('creator', deal.creator_commission_percentage, percent),
    ...figure('provider', deal.external_provider_commission, percent),
    ...figure('click', deal.expected_revenue_per_click, (value) => `$${toCents(value).toFixed(2)}`),
    ...figure('collab', deal.collab_commission_percentage, percent),
  ];
}

export const hasCommissionBadgeContent = (deal: ProductDeal): boolean =>
  commissionFigures(deal).length > 0 || Boolean(deal.linked_retailers?.length);

/** The shops whose name is not their key with a capital. */
const SPELLINGS = new Map([
  ['bestbuy', 'Best Buy'],
  ['ebay', 'eBay'],
]);

export function getLinkedRetailerLabel(raw: string): string {
  const key = raw.trim().toLowerCase();
  return SPELLINGS.get(key) ?? capitalized(key);
}

export const resolveLinkedRetailers = (list: unknown) =>
  (linkedRetailersFromBackend(list) ?? []).map((key) => {
    const label = getLinkedRetailerLabel(key);
    return { key, label, color: getRetailerIconColor(label) };
  });

export const MAX_VISIBLE_LINKED_RETAILERS = 4;

/** The "+N" takes one of the places. */
export function splitLinkedRetailers<Retailer>(
  list: readonly Retailer[],
  limit = MAX_VISIBLE_LINKED_RETAILERS,
) {
  const shown = list.length <= limit ? list.length : Math.max(limit - 1, 0);
  return { visible: list.slice(0, shown), overflow: list.slice(shown) };
}

export const parseCandidateSources = (text: string | null | undefined): string[] => [
  ...new Set(
    text
      ?.split(',')
      .map((source) => source.trim())
      .filter(Boolean),
  ),
];

const SOURCE_KEYS = new Map([
  ['global_lgbm_top500', 'catBoostGlobal'],
  ['global_zazuravor_q_top300', 'zazUravorGlobal'],
  ['category_affinity_lgbm', 'categoryAffinity'],
  ['brand_affinity_lgbm', 'brandAffinity'],
  ['twotower_ann', 'twoTower'],
  ['walmart_global_lgbm_top150', 'walmartCatBoostGlobal'],
  ['walmart_global_zazuravor_q_top150', 'walmartZazUravorGlobal'],
  ['walmart_category_affinity_lgbm', 'walmartCategoryAffinity'],
  ['walmart_brand_affinity_lgbm', 'walmartBrandAffinity'],
]);

/** A source that has no text of its own goes by the words of its id. */
export function candidateSourceName(source: string, translate: (key: string) => string): string {
  const key = SOURCE_KEYS.get(source);
  return key ? translate(key) : source.split('_').filter(Boolean).map(capitalized).join(' ');
}
