import { greys } from '@/components/design-system/greys';
import type { NameBrandCategorySummary } from '@korvanta/api';
import { chunkItems } from '@korvanta/utils/deals/brandGrouping';

export const NAME_BRANDS_SURFACE_COLOR = greys.page;
export const OUTER_PADDING = 16;
export const CARD_GAP = 16;
export const WIDEST_CARD = 440;
export const PICTURE_PROPORTION = 0.86;

/** How the category cards share the width that the page has. */
export function getNameBrandLayout(width: number) {
  const innerWidth = Math.max(width - 2 * OUTER_PADDING, 0);
  const columns = width >= 900 ? 3 : width >= 768 ? 2 : 1;
  const gaps = CARD_GAP * (columns - 1);
  const cardWidth = Math.min((innerWidth - gaps) / columns, WIDEST_CARD);
  return { columns, cardWidth, contentWidth: cardWidth * columns + gaps };
}

export type NameBrandRow =
  | { _type: 'brandsQuickList' | 'categorySectionHeader' | 'error' | 'skeleton'; key: string }
  | { _type: 'category' | 'categoryGrid'; key: string; categories: NameBrandCategorySummary[] };

export function buildNameBrandRows(
  status: 'loading' | 'failed' | 'loaded',
  categories: readonly NameBrandCategorySummary[],
  columns: number,
): NameBrandRow[] {
  const head = (['brandsQuickList', 'categorySectionHeader'] as const).map((key) => ({ _type: key, key }));
  if (status === 'failed') return [...head, { _type: 'error', key: 'error' }];
  if (status === 'loading') {
    const ids = columns > 1 ? [0, 1] : [0, 1, 2];
    return [...head, ...ids.map((id): NameBrandRow => ({ _type: 'skeleton', key: `skeleton-${id}` }))];
  }
  const rows = chunkItems(categories, columns).map((group): NameBrandRow => ({
    _type: columns > 1 ? 'categoryGrid' : 'category',
    key: group.map(({ slug }) => slug).join('-'),
    categories: group,
  }));
  return [...head, ...rows];
}
