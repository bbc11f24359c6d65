import type { RefObject } from 'react';
import type { SharedValue } from 'react-native-reanimated';

import { isColorDark } from '@/components/design-system/colors';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { getCollectionSurfaceBackgroundColor } from '@/lib/collections/collectionPresentation';
import type { Collection } from '@korvanta/api';

export interface CollectionHeaderProps {
  selectedCollection?: Collection | null;
  catalogBannerTitle?: string;
  subcategories?: string[];
  activeSubcategories?: string[];
  /** While there is one, no subcategories are offered. */
  searchQuery?: string;
  onGoBack?: () => void;
  onClearCollection?: () => void;
  filtersSheetRef?: RefObject<FilterSheetHandle | null>;
  clearButtonText?: string;
  hasFiltersChanged?: boolean;
  isBrandSearch?: boolean;
  brandSlug?: string;
  showFavorite?: boolean;
  isSearchCollection?: boolean;
  showFilters?: boolean;
  hideSubcategoryFilter?: boolean;
  /** The list's offset, with which a creator's details shrink. */
  scrollY?: SharedValue<number>;
  /** A screen pins the chrome and the filters, and lets the details scroll. */
  section?: 'all' | 'chrome' | 'details' | 'filters';
}

/** Middle tones count as dark too. */
const DARK_BELOW = 0.7;

export function surfaceOf(collection: Collection | null | undefined) {
  const color = getCollectionSurfaceBackgroundColor(collection);
  const isDark = isColorDark(color, DARK_BELOW);
  return { color, isDark, textColor: isDark ? '#fff' : '#000' };
}
