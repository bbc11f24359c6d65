import { type AisleConfig, DEFAULT_AISLE_STYLE } from '@/constants/aisles';
import {
  getCategoryAisleIcon,
  getCategoryDefaultIcon,
  getSubcategoryIcon,
} from '@/constants/categoryArtwork';
import { getSubcategoryDisplayName } from '@/lib/collections/subcategoryNames';
import type { Aisle } from '@korvanta/api/endpoints/aisles';
import { isRecord } from '@korvanta/utils/isRecord';
import { ownEntry } from '@korvanta/utils/ownEntry';

export interface AisleEntry extends AisleConfig {
  /** The catalog's name, which filters go by; `name` is the one shown. */
  filterName?: string;
  imageUrl?: string;
}

export interface AislePlace {
  categorySlug: string;
  /** Of the aisle whose subcategories these are. */
  aisleSlug?: string;
  displayNameOverrides?: Readonly<Record<string, string>>;
}

export const isAisle = (value: unknown): value is Aisle =>
  isRecord(value) && typeof value.slug === 'string' && typeof value.name === 'string';

export const readAisles = (list: unknown): Aisle[] => (Array.isArray(list) ? list.filter(isAisle) : []);

export function toAisleEntry(
  aisle: Aisle,
  { categorySlug, aisleSlug, displayNameOverrides }: AislePlace,
): AisleEntry {
  const { slug } = aisle;
  return {
    ...DEFAULT_AISLE_STYLE,
    slug,
    name: ownEntry(displayNameOverrides, slug) || getSubcategoryDisplayName(aisle, aisleSlug),
    filterName: aisle.name,
    category: categorySlug,
    imageUrl:
      (aisleSlug && getSubcategoryIcon(slug, aisleSlug)) ||
      getCategoryAisleIcon(categorySlug, slug) ||
      getSubcategoryIcon(slug) ||
      getCategoryDefaultIcon(categorySlug),
  };
}
