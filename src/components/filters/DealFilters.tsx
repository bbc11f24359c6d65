import { memo, type RefObject, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { QuickFilterBar } from '@/components/design-system/filters/quick-filter-bar';
import {
  ArrowUpDownIcon,
  FlagIcon,
  SlidersHorizontalIcon,
  Sparkles,
  Store,
} from '@/components/design-system/firstIcons';
import { FilterGlassBackdrop } from '@/components/design-system/glass/FilterGlassBackdrop';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { useFilters, useSizeFilterEnabled } from '@/hooks/useFilters';
import { defaultFilters } from '@korvanta/utils/deals/filterState';
import { getItemPlatformLabel } from '@korvanta/utils/deals/itemPlatforms';
import { DEFAULT_CONDITION_FILTER, isStoreFilter } from '@korvanta/utils/deals/storeFilters';

import { ConditionBottomSheet } from './ConditionBottomSheet';
import { SizePill } from './parts/SizePill';
import { PILL_ICON, SwitchPills } from './parts/SwitchPills';
import { PopoverPriceRangeFilter } from './PopoverPriceRangeFilter';
import { SavedFiltersBottomSheet } from './SavedFiltersBottomSheet';
import { SizeBottomSheet } from './SizeBottomSheet';
import { StoreBottomSheet } from './StoreBottomSheet';
import type { FilterSheetHandle } from './useFilterSheet';
import { useSavedFilters } from './useSavedFilters';

export interface DealFiltersProps {
  /** The screen's sheet with all filters; without one the row has no button for it. */
  filtersSheetRef?: RefObject<FilterSheetHandle | null>;
  sortSheetRef: RefObject<FilterSheetHandle | null>;
  /** "explore" and "compact" pin the applied filters and offer the saved ones; "compact" and "results" end in the orange button. */
  variant?: 'default' | 'explore' | 'compact' | 'results';
  pinAppliedFilters?: boolean;
  showSavedFilters?: boolean;
  isBrandSearch?: boolean;
  show3MonthsLowFilter?: boolean;
  hidePromoCodeFilter?: boolean;
  /** The store that the screen is about: shown, but not to be changed. */
  lockedStore?: string;
  showCustomizeButton?: boolean;
  showRowBackdrop?: boolean;
  surfaceColor?: string;
}

const CUSTOMIZE_BUTTON_SIZE = 36;

/** The pills above a list of deals, with the sheets that they open. */
export const DealFilters = memo(function DealFilters({
  filtersSheetRef,
  sortSheetRef,
  variant = 'default',
  pinAppliedFilters,
  showSavedFilters,
  isBrandSearch,
  show3MonthsLowFilter,
  hidePromoCodeFilter,
  lockedStore,
  showCustomizeButton = true,
  showRowBackdrop = true,
  surfaceColor = '#FFFFFF',
}: DealFiltersProps) {
  const t = useTranslations('components.filters');
  const home = useTranslations('components.home');
  const { values } = useFilters();
  const storeSheet = useRef<FilterSheetHandle>(null);
  const sizeSheet = useRef<FilterSheetHandle>(null);
  const conditionSheet = useRef<FilterSheetHandle>(null);
  const savedSheet = useRef<FilterSheetHandle>(null);
  const hasSizes = useSizeFilterEnabled();
  const { savedFilters } = useSavedFilters();

  const isExploring = variant === 'explore' || variant === 'compact';
  const pinsApplied = pinAppliedFilters ?? isExploring;
  const hasSaved = (showSavedFilters ?? isExploring) && savedFilters.length > 0;
  const hasPrice =
    isBrandSearch || (pinsApplied && String(values.priceRange) !== String(defaultFilters.priceRange));

  const store = lockedStore ?? values.store;
  const storeName = isStoreFilter(store)
    ? t(`storeFilter.values.${store}`)
    : getItemPlatformLabel(store) || store;
  // A collection may bring an order for which the app has no name.
  const sortKey = `sortingOptions.optionsShort.${values.sortBy as 'recommended'}` as const;
  const sortName = t.has(sortKey) ? `: ${t(sortKey)}` : '';

  const openFilters = () => filtersSheetRef?.current?.present();
  const allFiltersAction =
    variant === 'compact' || variant === 'results'
      ? { onOpenFilters: openFilters, actionTestID: 'filters-button' }
      : {
          actionSize: CUSTOMIZE_BUTTON_SIZE,
          action: (
            <IconAction
              size={CUSTOMIZE_BUTTON_SIZE}
              hitSlop={10}
              accessibilityLabel={home('filtersAriaLabel')}
              onPress={openFilters}
              testID="filters-button"
            >
              <SlidersHorizontalIcon {...PILL_ICON} />
            </IconAction>
          ),
        };

  return (
    <>
      <QuickFilterBar
        {...(showCustomizeButton && filtersSheetRef ? allFiltersAction : null)}
        insetY={0}
        surfaceColor={surfaceColor}
        backdrop={
          showRowBackdrop && (
            <FilterGlassBackdrop
              variant="pinned"
              surfaceColor={surfaceColor}
              style={styles.backdrop}
              testID="deal-filters-row-backdrop"
            />
          )
        }
        style={styles.bar}
        testID="deal-filters"
      >
        <FilterPill
          label={`${t('storeFilter.label')}: ${storeName}`}
          icon={<Store {...PILL_ICON} color={lockedStore ? greys.faint : greys.label} />}
          state={lockedStore ? 'disabled' : 'idle'}
          action="open"
          onPress={() => storeSheet.current?.present()}
          testID="store-filter-button"
        />
        {hasSizes && <SizePill sizes={values.preferredSizes} onPress={() => sizeSheet.current?.present()} />}
        <FilterPill
          label={t('sortingOptions.label') + sortName}
          icon={<ArrowUpDownIcon {...PILL_ICON} />}
          action="open"
          onPress={() => sortSheetRef.current?.present()}
          testID="sort-filter-button"
        />
        <SwitchPills
          pinsApplied={pinsApplied}
          isBrandSearch={isBrandSearch}
          hidesPromoCodes={hidePromoCodeFilter}
          offersLowPrice={show3MonthsLowFilter}
        />
        {hasPrice && <PopoverPriceRangeFilter />}
        <FilterPill
          label={`${t('conditionFilter.label')}: ${t(`conditionFilter.values.${values.condition}`)}`}
          icon={<Sparkles {...PILL_ICON} />}
          state={values.condition === DEFAULT_CONDITION_FILTER ? 'idle' : 'selected'}
          action="open"
          onPress={() => conditionSheet.current?.present()}
          testID="condition-filter-button"
        />
        {hasSaved && (
          <FilterPill
            label={t('savedFilters.triggerLabel')}
            icon={<FlagIcon {...PILL_ICON} />}
            action="open"
            onPress={() => savedSheet.current?.present()}
            testID="saved-filters-button"
          />
        )}
      </QuickFilterBar>
      {!lockedStore && <StoreBottomSheet bottomSheetRef={storeSheet} />}
      {hasSizes && <SizeBottomSheet bottomSheetRef={sizeSheet} />}
      <ConditionBottomSheet bottomSheetRef={conditionSheet} />
      {hasSaved && <SavedFiltersBottomSheet bottomSheetRef={savedSheet} isStoreLocked={!!lockedStore} />}
    </>
  );
});

const styles = StyleSheet.create({
  bar: { zIndex: 2 },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -12 },
});
