import { useTranslations } from 'use-intl';

import { ChoiceSheet } from './parts/ChoiceSheet';
import { useFilterChoice } from './useFilterChoice';
import type { FilterSheetProps } from './useFilterSheet';

/** New or renewed, with one tap. */
export function ConditionBottomSheet(props: FilterSheetProps) {
  const t = useTranslations('components.filters.conditionFilter');
  const { sheet, selected, choose } = useFilterChoice('condition', props);

  return (
    <ChoiceSheet sheet={sheet} title={t('title')}>
      {({ ConditionFilterOptions }) => (
        <ConditionFilterOptions selectedOption={selected} onOptionSelect={choose} />
      )}
    </ChoiceSheet>
  );
}
