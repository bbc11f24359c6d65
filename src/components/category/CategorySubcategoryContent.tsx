import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { AisleConfig } from '@/constants/aisles';

import { AislePageAmbientFrame } from './AislePageAmbientFrame';
import { CategoryFeed, type CategoryFeedProps } from './CategoryFeed';

interface Props extends Pick<CategoryFeedProps, 'isCategoryPage' | 'lockedStore' | 'filtersSheetRef'> {
  landingSlug: string;
  aisle: Pick<AisleConfig, 'slug' | 'category'>;
  subcategoryName?: string;
  title: string;
  ambientColor: string;
  /** Scrolls away with the deals. */
  header: ReactNode;
  /** Stays over the list, in place of the row of filters. */
  pinnedHeader?: ReactNode;
}

/** The deals of an aisle, or of one of its subcategories, on the category's colour. */
export function CategorySubcategoryContent({
  landingSlug,
  aisle,
  subcategoryName,
  title,
  ambientColor,
  header,
  pinnedHeader,
  ...list
}: Props) {
  const origin = {
    source: `${landingSlug}_${aisle.slug}_subcategory`,
    path: [landingSlug, aisle.slug, subcategoryName || 'all'],
    collectionSlug: `${landingSlug}_${aisle.slug}`,
    collectionTitle: title,
  };
  return (
    <AislePageAmbientFrame ambientColor={ambientColor} pinnedHeader={pinnedHeader}>
      {(onScroll, headerHeight) => (
        <CategoryFeed
          {...list}
          category={aisle.category}
          isWholePage
          origin={origin}
          header={<View style={{ paddingTop: headerHeight }}>{header}</View>}
          quickFilters={pinnedHeader ? null : { show3MonthsLowFilter: true }}
          onScroll={onScroll}
          topInset={headerHeight}
          testID="subcategory-list"
        />
      )}
    </AislePageAmbientFrame>
  );
}
