import { memo, type RefObject, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { QuickFilterBar } from '@/components/design-system/filters/quick-filter-bar';
import {
  ArrowUpDownIcon,
  SlidersHorizontalIcon,
  Sparkles,
  Store,
} from '@/components/design-system/firstIcons';
import { FilterGlassBackdrop } from '@/components/design-system/glass/FilterGlassBackdrop';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { useFilters } from '@/hooks/useFilters';
import { getItemPlatformLabel } from '@korvanta/utils/deals/itemPlatforms';
import { DEFAULT_CONDITION_FILTER, isStoreFilter } from '@korvanta/utils/deals/storeFilters';

import { ConditionBottomSheet } from './ConditionBottomSheet';
import { PILL_ICON, SwitchPills } from './parts/SwitchPills';
import { StoreBottomSheet } from './StoreBottomSheet';
import type { FilterSheetHandle } from './useFilterSheet';

export interface DealFiltersProps {
  /** The screen's sheet with all filters; without one the row has no button for it. */
  filtersSheetRef?: RefObject<FilterSheetHandle | null>;
  sortSheetRef: RefObject<FilterSheetHandle | null>;
  /** "explore" and "compact" pin the applied filters; "compact" and "results" end in the orange button. */
  variant?: 'default' | 'explore' | 'compact' | 'results';
  pinAppliedFilters?: boolean;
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
  const conditionSheet = useRef<FilterSheetHandle>(null);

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
        <FilterPill
          label={t('sortingOptions.label') + sortName}
          icon={<ArrowUpDownIcon {...PILL_ICON} />}
          action="open"
          onPress={() => sortSheetRef.current?.present()}
          testID="sort-filter-button"
        />
        <SwitchPills
          pinsApplied={pinAppliedFilters ?? (variant === 'explore' || variant === 'compact')}
          isBrandSearch={isBrandSearch}
          hidesPromoCodes={hidePromoCodeFilter}
          offersLowPrice={show3MonthsLowFilter}
        />
        <FilterPill
          label={`${t('conditionFilter.label')}: ${t(`conditionFilter.values.${values.condition}`)}`}
          icon={<Sparkles {...PILL_ICON} />}
          state={values.condition === DEFAULT_CONDITION_FILTER ? 'idle' : 'selected'}
          action="open"
          onPress={() => conditionSheet.current?.present()}
          testID="condition-filter-button"
        />
      </QuickFilterBar>
      {!lockedStore && <StoreBottomSheet bottomSheetRef={storeSheet} />}
      <ConditionBottomSheet bottomSheetRef={conditionSheet} />
    </>
  );
});

const styles = StyleSheet.create({
  bar: { zIndex: 2 },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -12 },
});
