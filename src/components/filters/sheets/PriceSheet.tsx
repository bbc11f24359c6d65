import { useEffect, useRef } from 'react';
import { useTranslations } from 'use-intl';

import { useFilters } from '@/hooks/useFilters';
import { defaultFilters, type FilterState } from '@korvanta/utils/deals/filterState';

import { BaseFiltersBottomSheet } from '../BaseFiltersBottomSheet';
import { PriceRange } from '../sliders/PriceRange';
import { useFilterEvents } from '../useFilterEvents';
import type { FilterSheetHandle } from '../useFilterSheet';

interface PriceSheetProps {
  range: FilterState['priceRange'];
  onRangeChange: (range: FilterState['priceRange']) => void;
  /** The sheet is gone, and the range applied. */
  onDone: () => void;
}

const SNAP_POINTS = ['60%'];

/** The sheet for a price range. It opens as soon as it is mounted. */
export function PriceSheet({ range, onRangeChange, onDone }: PriceSheetProps) {
  const t = useTranslations('components.filters.priceRange');
  const { values, setValues } = useFilters();
  const { reportChange } = useFilterEvents();
  const sheet = useRef<FilterSheetHandle>(null);
  useEffect(() => sheet.current?.present(), []);

  function apply() {
    if (String(range) !== String(values.priceRange)) {
      reportChange('price_range', range, values.priceRange);
      setValues({ priceRange: range });
    }
    onDone();
  }

  function reset() {
    onRangeChange(defaultFilters.priceRange);
    setValues({ priceRange: defaultFilters.priceRange });
    sheet.current?.dismiss();
  }

  return (
    <BaseFiltersBottomSheet
      bottomSheetRef={sheet}
      title={t('title')}
      snapPoints={SNAP_POINTS}
      showReset
      onReset={reset}
      onDismiss={apply}
    >
      <PriceRange
        showTitle={false}
        minPrice={range[0]}
        maxPrice={range[1]}
        onPriceRangeChange={(minimum, maximum) => onRangeChange([minimum, maximum])}
      />
    </BaseFiltersBottomSheet>
  );
}
