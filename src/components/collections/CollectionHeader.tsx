import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { GlassPill } from '@/components/design-system/GlassPill';
import { greys } from '@/components/design-system/greys';
import { Colors } from '@/components/design-system/layout/Colors';
import { SubcategoryFilter } from '@/components/filters/SubcategoryFilter';

import { getCollectionCreator, getFavoriteTarget } from './collectionTraits';
import { CreatorDetails } from './header/CreatorDetails';
import { HeaderChrome } from './header/HeaderChrome';
import type { CollectionHeaderProps } from './header/headerTypes';

/** By how much a catalog banner makes the wash behind the chrome higher. */
export const COLLECTION_CATALOG_HEADER_HEIGHT = 74;

/** What stands above a collection's deals, whole or in one of its three sections. */
export const CollectionHeader = memo(function CollectionHeader(props: CollectionHeaderProps) {
  const { section = 'all', showFilters = true, subcategories = [], activeSubcategories = [] } = props;
  const draws = (group: typeof section) => section === 'all' || section === group;
  return (
    <>
      {draws('chrome') && <HeaderChrome {...props} />}
      {draws('details') && <HeaderDetails {...props} />}
      {draws('filters') && showFilters && !props.hideSubcategoryFilter && !props.searchQuery && (
        <SubcategoryFilter
          subcategories={subcategories}
          activeSubcategories={activeSubcategories}
          surface="transparent"
          compactTopSpacing
        />
      )}
    </>
  );
});

function HeaderDetails(props: CollectionHeaderProps) {
  const {
    selectedCollection: collection,
    catalogBannerTitle,
    onClearCollection,
    clearButtonText = 'Clear',
  } = props;
  const creator = getCollectionCreator(collection);
  if (collection && creator)
    return <CreatorDetails collection={collection} creator={creator} scrollY={props.scrollY} />;

  const isBrand = getFavoriteTarget(collection, props.brandSlug, props.isBrandSearch).type === 'brand';
  const icon = collection?.metadata?.imageURL || collection?.image;
  return (
    <>
      {onClearCollection && props.hasFiltersChanged && (
        <View style={styles.clear}>
          <GlassPill active onPress={onClearCollection} contentStyle={styles.clearContent}>
            <AppText size="sm" style={styles.clearText}>
              {clearButtonText}
            </AppText>
          </GlassPill>
        </View>
      )}
      {!!catalogBannerTitle && collection && !props.isSearchCollection && !isBrand && (
        <View testID="collection-catalog-banner" style={styles.banner}>
          <AppText accessibilityRole="header" size={26} numberOfLines={2} style={styles.bannerTitle}>
            {catalogBannerTitle}
          </AppText>
          {!!icon && (
            <View testID="collection-catalog-icon-frame" style={styles.iconFrame}>
              <CachedImage source={icon} showLoadingPlaceholder={false} style={styles.icon} />
            </View>
          )}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  clear: { alignItems: 'flex-end', paddingHorizontal: 7, zIndex: 2 },
  clearContent: { paddingVertical: 7, paddingHorizontal: 10.5 },
  clearText: { fontWeight: '600', color: greys.label },
  banner: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    height: 110,
    // A title's second line stays clear of the first row.
    marginBottom: -14,
    paddingLeft: 14,
    zIndex: 1,
    pointerEvents: 'none',
  },
  bannerTitle: {
    flex: 1,
    marginTop: 29,
    fontWeight: '800',
    letterSpacing: -0.52,
    lineHeight: 32,
    color: Colors.light.text,
  },
  iconFrame: { width: 111, height: 110, paddingTop: 12, marginTop: -10 },
  icon: { width: 111, height: 98 },
});
