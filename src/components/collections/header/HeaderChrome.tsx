import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { FavoriteCtaButton } from '@/components/design-system/FavoriteCtaButton';
import { AllFiltersButton } from '@/components/design-system/filters/AllFiltersButton';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon, SearchIcon } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';
import { SEARCH_BAR_HOME_HEIGHT, SearchBarHome } from '@/components/search/SearchBarHome';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { getCollectionDisplayTitle } from '@/lib/collections/collectionPresentation';
import { canFollowCollection } from '@/lib/market-boards/boards';
import { pushOnce } from '@/lib/navigation/moves';

import { getFavoriteTarget } from '../collectionTraits';
import { type CollectionHeaderProps, surfaceOf } from './headerTypes';

/** The way back, search, heart and filters: as controls on the wash, or as a plain bar with the title. */
export function HeaderChrome(props: CollectionHeaderProps) {
  const {
    selectedCollection,
    onGoBack,
    filtersSheetRef,
    isSearchCollection,
    showFavorite = true,
    showFilters = true,
  } = props;
  const t = useTranslations('common');
  const tCategory = useTranslations('components.pages.household');
  const market = useSelectedMarket();
  const { getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const { headerTopInset, sideStatus, contentInsets } = useWindowContentLayout();
  const safeArea = useSafeAreaInsets();
  const { color, isDark, textColor } = surfaceOf(selectedCollection);
  useStatusBarStyle(isDark ? 'light' : 'dark');

  const title = getCollectionDisplayTitle(selectedCollection);
  const favorite = getFavoriteTarget(selectedCollection, props.brandSlug, props.isBrandSearch);
  const hasHeart =
    showFavorite && !!favorite.slug && canFollowCollection(market, favorite.type, favorite.slug);
  const isCompact = !showFilters || isSearchCollection;
  const back = {
    accessibilityLabel: t('goBack'),
    testID: 'collection-header-back-button',
    onPress: onGoBack,
  };
  const insets = {
    paddingTop: headerTopInset,
    paddingLeft: sideStatus ? safeArea.left - contentInsets.left : 0,
    paddingRight: sideStatus ? safeArea.right - contentInsets.right : 0,
  };

  const openSearch = () =>
    pushOnce({ pathname: '/search-landing', params: { from: getCurrentSourcePathBreakdown() } });

  return (
    <View style={[styles.chrome, insets]}>
      <View style={[styles.row, isCompact && [styles.compact, { backgroundColor: color }]]}>
        {isCompact ? (
          <>
            <AppPressable {...back} accessibilityRole="button" hitSlop={10}>
              <ChevronLeftIcon size={24} color={textColor} />
            </AppPressable>
            <AppText
              accessibilityRole="header"
              numberOfLines={1}
              style={[styles.title, { color: textColor }]}
            >
              {title}
            </AppText>
            {hasHeart && !isSearchCollection && <FavoriteCtaButton {...favorite} iconOnly />}
            <AppPressable
              accessibilityRole="button"
              accessibilityLabel={t('searchEllipsis')}
              hitSlop={10}
              onPress={openSearch}
            >
              <SearchIcon size={24} color={textColor} />
            </AppPressable>
          </>
        ) : (
          <>
            <IconAction {...back} size={SEARCH_BAR_HOME_HEIGHT}>
              <ChevronLeftIcon size={20} color={Colors.light.searchPlaceholder} />
            </IconAction>
            <View style={styles.search}>
              <SearchBarHome
                glass
                noOuterPadding
                centerStaticPlaceholder
                staticPlaceholder={title && tCategory('searchPlaceholder', { category: title })}
                shortPlaceholder={title}
              />
            </View>
            {hasHeart && <FavoriteCtaButton {...favorite} iconOnly glass size={SEARCH_BAR_HOME_HEIGHT} />}
          </>
        )}
        {filtersSheetRef && (
          <AllFiltersButton
            size={isCompact ? 38 : SEARCH_BAR_HOME_HEIGHT}
            testID="collection-header-filters-button"
            onPress={() => filtersSheetRef.current?.present()}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chrome: { pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 14, paddingVertical: 8 },
  compact: { gap: 14 },
  title: { flex: 1, fontWeight: '500' },
  search: { flex: 1 },
});
