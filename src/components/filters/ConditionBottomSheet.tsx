import { useTranslations } from 'use-intl';

import { useFilters } from '@/hooks/useFilters';
import type { ConditionFilter } from '@korvanta/utils/deals/storeFilters';

import { ChoiceSheet } from './parts/ChoiceSheet';
import { useFilterEvents } from './useFilterEvents';
import { type FilterSheetProps, useFilterSheet } from './useFilterSheet';

/** New or renewed, with one tap. */
export function ConditionBottomSheet(props: FilterSheetProps) {
  const t = useTranslations('components.filters.conditionFilter');
  const sheet = useFilterSheet(props);
  const { values, setValues } = useFilters();
  const { reportChoice } = useFilterEvents();

  function choose(condition: ConditionFilter) {
    if (!sheet.visible) return;
    reportChoice('condition', values.condition, condition);
    setValues({ condition });
    sheet.onClose();
  }

  return (
    <ChoiceSheet sheet={sheet} title={t('title')}>
      {({ ConditionFilterOptions }) => (
        <ConditionFilterOptions selectedOption={values.condition} onOptionSelect={choose} />
      )}
    </ChoiceSheet>
  );
}
