import type { ProductEditorial } from '@korvanta/utils/deals/productDeal';

/** What the editors wrote, or else the machine's summaries; never both. */
export function selectProductEditorials(
  editorials: readonly ProductEditorial[] | null | undefined,
): ProductEditorial[] {
  const usable = (editorials ?? []).filter((item) => item.title && (item.slug || item.summary));
  const human = usable.filter((item) => item.kind === 'human');
  return human.length > 0 ? human : usable.filter((item) => item.kind === 'ai');
}

export const getEditorialCover = (editorial: ProductEditorial): string | undefined =>
  (editorial.kind === 'human' && editorial.cover_image) || undefined;
