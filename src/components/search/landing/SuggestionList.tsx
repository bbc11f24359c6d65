import type { ListRenderItemInfo, FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type useAnimatedScrollHandler } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { BrandTile } from '@/components/brands/BrandTile';
import { greys } from '@/components/design-system/greys';
import { Grid2x2, Search, Store, TrendingUp } from '@/components/design-system/icons';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { Colors } from '@/components/design-system/layout/Colors';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';

import type { SearchLandingRow } from './landingRows';
import { discoveryStyles, SectionTitle } from '../suggestions/discoveryParts';
import { TrendingSearchChip } from '../suggestions/searchChips';
import { SearchEmptyState } from '../suggestions/searchStates';
import {
  BrandSuggestionItem,
  CollectionSuggestionItem,
  RecentSearchSuggestionItem,
  SearchSuggestionItem,
  StoreSuggestionItem,
} from '../suggestions/suggestionItems';

interface Props {
  rows: readonly SearchLandingRow[];
  query: string;
  onPress: (row: SearchLandingRow) => void;
  onRemoveRecent: (query: string) => void;
  onScroll: ReturnType<typeof useAnimatedScrollHandler>;
}

const FADE_IN = { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 150 };
const NO_ANCHOR = { disabled: true };

const rowKey = ({ type, text }: SearchLandingRow, index: number) => `${type}-${text}-${index}`;
const rowType = ({ type }: SearchLandingRow) => type;

export function SuggestionList({ rows, query, onPress, onRemoveRecent, onScroll }: Props) {
  const list = useRef<FlashListRef<SearchLandingRow>>(null);
  useDevScrollRef(list);
  const t = useTranslations('components.layout.searchBar');

  function renderRow({ item: row }: ListRenderItemInfo<SearchLandingRow>) {
    const item = { query, onPress: () => onPress(row), testID: `search-${row.type}-row` };
    switch (row.type) {
      case 'store':
        return (
          <StoreSuggestionItem
            {...item}
            store={row.store}
            pillLabel={t('storePill')}
            icon={<Store size={16} color={Colors.light.tint} />}
          />
        );
      case 'collection':
        return (
          <CollectionSuggestionItem
            {...item}
            collection={row.collection}
            icon={<Grid2x2 size={16} color={Colors.light.tint} />}
          />
        );
      case 'brand': {
        const tile = (
          <BrandTile brandName={row.text} slug={row.brand.slug} category={row.brand.category} size={40} />
        );
        return <BrandSuggestionItem {...item} brand={row.brand} leadingVisual={tile} />;
      }
      case 'recent':
        return (
          <RecentSearchSuggestionItem
            {...item}
            suggestion={row.text}
            onRemove={() => onRemoveRecent(row.text)}
          />
        );
      case 'suggestion':
        return (
          <SearchSuggestionItem
            {...item}
            suggestion={row.text}
            icon={<Search size={16} color={greys.muted} />}
          />
        );
    }
  }

  return (
    <Animated.View style={[styles.list, FADE_IN]}>
      <AnimatedFlashList
        ref={list}
        data={rows}
        renderItem={renderRow}
        keyExtractor={rowKey}
        getItemType={rowType}
        onScroll={onScroll}
        scrollEventThrottle={16}
        maintainVisibleContentPosition={NO_ANCHOR}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        testID="search-suggestions"
      />
    </Animated.View>
  );
}

export function NoSuggestions({
  trendingSearches,
  onTrendingPress,
}: {
  trendingSearches: readonly string[];
  onTrendingPress: (term: string) => void;
}) {
  const t = useTranslations('components.layout');
  const trending = trendingSearches.length > 0 && (
    <View style={discoveryStyles.section}>
      <SectionTitle title={t('searchDiscovery.trending')} />
      <View style={discoveryStyles.chips}>
        {trendingSearches.map((term) => (
          <TrendingSearchChip
            key={term}
            term={term}
            icon={<TrendingUp size={14} color={greys.muted} />}
            onPress={() => onTrendingPress(term)}
          />
        ))}
      </View>
    </View>
  );
  return (
    <SearchEmptyState
      icon={<Search size={48} color={greys.outline} />}
      message={t('searchBar.noSuggestionsFound')}
      fallback={trending}
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
