import type { Collection } from '@korvanta/api';
import { artworkAddress } from '@korvanta/constants/artwork';

/** The collection whose card stands for the household section. */
export const HOUSEHOLD_FEATURED_COLLECTION_SLUG = 'name_brand_household';
export const HOUSEHOLD_FEATURED_DEFAULT_IMAGE_URL = artworkAddress('entry', 'household');
export const HOUSEHOLD_FEATURED_DEFAULT_GRADIENT = ['#FFBF86', '#FFD036'] as const;

const isFilled = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';

export function resolveHouseholdFeaturedAppearance(
  collection?: Partial<Pick<Collection, 'image' | 'metadata'>> | null,
): { imageURL: string; linearGradient: [string, string] } {
  const metadata = collection?.metadata;
  const image = [metadata?.imageURL, metadata?.iconURL, collection?.image].find(isFilled);
  const [from, to] = metadata?.linearGradient ?? [];
  return {
    imageURL: image?.trim() ?? HOUSEHOLD_FEATURED_DEFAULT_IMAGE_URL,
    linearGradient: isFilled(from) && isFilled(to) ? [from, to] : [...HOUSEHOLD_FEATURED_DEFAULT_GRADIENT],
  };
}
