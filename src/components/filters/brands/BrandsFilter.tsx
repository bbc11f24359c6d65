import { useState } from 'react';
import { type HostInstance, Platform, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { filterColors } from '@/components/design-system/filter-tokens';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { tints } from '@/components/design-system/tints';
import { useNewPlace } from '@/hooks/useNewPlace';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import { BRAND_ROW_HEIGHT, BrandFilterRow, BrandRowsSkeleton } from './BrandFilterRow';
import { useBrands } from './useBrands';
import { Section } from '../parts/Section';
import { FoldActions, FOLDED_COUNT, Unfolding } from '../parts/Unfolding';

const PAGE_SIZE = 12;

/**
 * A browser keeps the first visible element in place by scrolling: if that is a brand which moves, the pressed one
 * leaves the view.
 */
const NOT_FOLLOWED = Platform.select<object>({ web: { overflowAnchor: 'none' } });

interface BrandsFilterProps {
  values: FilterState;
  /** Empty for none. */
  selectedBrand: string;
  onBrandChange: (name: string) => void;
  onInputFocus: (input: HostInstance | null) => void;
  disabled?: boolean;
}

/** One brand among those that have deals under the other filters. */
export function BrandsFilter({
  values,
  selectedBrand,
  onBrandChange,
  onInputFocus,
  disabled,
}: BrandsFilterProps) {
  const t = useTranslations('components.filters.brandsFilter');
  const [isExpanded, setIsExpanded] = useState(false);
  const [searchText, setSearchText] = useState('');
  const [visibleCount, setVisibleCount] = useState(PAGE_SIZE);
  // The chosen brand moves to the top.
  useNewPlace(selectedBrand);
  const { brands, listLength, isLoading, isGrowing, hasFailed } = useBrands(
    values,
    selectedBrand,
    isExpanded,
    searchText,
  );

  const shown = brands.slice(0, isExpanded ? visibleCount : FOLDED_COUNT);
  // Every change of a filter loads the brands anew: their room is kept, or the chips below would jump.
  const [roomFor, setRoomFor] = useState(0);
  if (!isGrowing && roomFor !== shown.length) setRoomFor(shown.length);

  function search(text: string) {
    setSearchText(text);
    setVisibleCount(PAGE_SIZE);
  }

  function toggleExpanded() {
    search('');
    setIsExpanded(!isExpanded);
  }

  function body() {
    // Before the long list is there, nobody knows that a typed brand is missing.
    if (isLoading || (isGrowing && brands.length === 0)) return <BrandRowsSkeleton />;
    if (hasFailed || brands.length === 0) {
      return (
        <AppText
          size="sm"
          accessibilityLiveRegion="polite"
          style={[styles.note, hasFailed && styles.failure]}
        >
          {t(hasFailed ? 'loadFailed' : 'noBrandsFound')}
        </AppText>
      );
    }
    return shown.map((brand, index) => (
      <Unfolding key={brand.brand_name} index={index}>
        <BrandFilterRow
          brand={brand}
          selected={brand.brand_name === selectedBrand}
          disabled={disabled}
          onBrandChange={onBrandChange}
        />
      </Unfolding>
    ));
  }

  return (
    <Section
      title={t('title')}
      aside={
        !!selectedBrand && (
          <AppText size="xs" style={styles.tag}>
            {t('selected')}
          </AppText>
        )
      }
    >
      {isExpanded && (
        <Unfolding>
          <SheetTextInput
            autoCapitalize="none"
            autoCorrect={false}
            placeholder={t('searchPlaceholder')}
            placeholderTextColor={greys.muted}
            accessibilityLabel={t('searchA11y')}
            value={searchText}
            onChangeText={search}
            onFocus={(event) => onInputFocus(event.currentTarget as HostInstance)}
            onBlur={() => onInputFocus(null)}
            style={styles.search}
            testID="brand-search-input"
          />
        </Unfolding>
      )}
      <View style={[NOT_FOLLOWED, { minHeight: roomFor * BRAND_ROW_HEIGHT }]}>{body()}</View>
      {(isLoading || (!hasFailed && (isExpanded || listLength > FOLDED_COUNT))) && (
        <FoldActions>
          {!isLoading && isExpanded && brands.length > visibleCount && (
            <FilterPill
              raised
              label={t('showMoreResults')}
              action="open"
              onPress={() => setVisibleCount(visibleCount + PAGE_SIZE)}
              testID="brands-show-more"
            />
          )}
          {!isLoading && (
            <FilterPill
              raised
              label={t(isExpanded ? 'showLess' : 'viewAll')}
              expanded={isExpanded}
              action={isExpanded ? 'toggle' : 'open'}
              onPress={toggleExpanded}
              testID="brands-view-all"
            />
          )}
        </FoldActions>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    fontWeight: '600',
    color: filterColors.activeText,
    backgroundColor: filterColors.activeFace,
  },
  search: {
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 14,
    fontSize: 16,
    color: greys.ink,
    backgroundColor: filterColors.idleWell,
  },
  note: { paddingVertical: 16, textAlign: 'center', color: greys.muted },
  failure: { color: tints.red },
});
