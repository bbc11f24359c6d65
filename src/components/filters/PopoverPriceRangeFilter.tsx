import { useState } from 'react';
import { useLocale, useTranslations } from 'use-intl';

import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { DollarSignIcon } from '@/components/design-system/firstIcons';
import { useFilters } from '@/hooks/useFilters';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useSheetCode } from '@/hooks/useSheetCode';
import { type FilterState, NO_MAXIMUM_PRICE } from '@korvanta/utils/deals/filterState';
import { priceRangeText } from '@korvanta/utils/deals/priceRangeText';

import { PILL_ICON } from './parts/SwitchPills';

const loadSheet = () => import('./sheets/PriceSheet');

/** The row's pill for the price. What is chosen in its sheet reaches the list when the sheet has closed. */
export function PopoverPriceRangeFilter() {
  const t = useTranslations('components.filters.priceRange');
  const locale = useLocale();
  const { currency } = useMarketplaceCapabilities();
  const { values, lockedFilters } = useFilters();
  /** There is one for as long as the sheet is open. */
  const [workingRange, setWorkingRange] = useState<FilterState['priceRange']>();
  const close = () => setWorkingRange(undefined);
  const code = useSheetCode(loadSheet, { visible: !!workingRange, onClose: close });

  const [minimum, maximum] = workingRange ?? values.priceRange;
  const isChosen = minimum > 0 || maximum < NO_MAXIMUM_PRICE;

  return (
    <>
      <FilterPill
        label={isChosen ? priceRangeText(values.priceRange, '-', currency, locale) : t('title')}
        icon={<DollarSignIcon {...PILL_ICON} />}
        state={lockedFilters?.maxPrice ? 'disabled' : isChosen ? 'selected' : 'idle'}
        action="open"
        onPress={() => setWorkingRange(workingRange ?? values.priceRange)}
      />
      {code && workingRange && (
        <code.PriceSheet range={workingRange} onRangeChange={setWorkingRange} onDone={close} />
      )}
    </>
  );
}
