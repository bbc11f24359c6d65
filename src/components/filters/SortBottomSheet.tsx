import { useTranslations } from 'use-intl';

import { ChoiceSheet } from './parts/ChoiceSheet';
import { useFilterChoice } from './useFilterChoice';
import type { FilterSheetProps } from './useFilterSheet';

/** Sorts the screen's list with one tap. */
export function SortBottomSheet(props: FilterSheetProps) {
  const t = useTranslations('components.filters.sortBottomSheet');
  const { sheet, selected, choose } = useFilterChoice('sortBy', props);

  return (
    <ChoiceSheet sheet={sheet} title={t('title')}>
      {({ SortingOptions }) => <SortingOptions selectedOption={selected} onOptionSelect={choose} />}
    </ChoiceSheet>
  );
}
