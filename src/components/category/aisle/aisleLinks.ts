import { getAisleConfig } from '@/constants/aisles';

export interface OpenAisle {
  landingSlug: string;
  aisleSlug: string;
  /** What the catalog calls it. */
  catalogName?: string;
  color: string;
}

/**
 * The parameters of an aisle's list: that of one subcategory, else of its top products. The household's lists
 * find their aisle in its table; the others need its name, which is part of their catalog paths. `title` is the heading
 * that was pressed.
 */
export function aisleListParams(
  { landingSlug, aisleSlug, catalogName, color }: OpenAisle,
  title: string,
  subcategory?: string,
): Record<string, string> {
  const isHousehold = landingSlug === 'household';
  const name = (!isHousehold && catalogName) || getAisleConfig(aisleSlug)?.name;
  return {
    aisleSlug,
    ...(!isHousehold && { aisle: name ?? (subcategory ? '' : 'Products') }),
    ...(subcategory && { subcategory }),
    ...(title !== subcategory && { title }),
    sort_by: 'recommended',
    color,
  };
}
