import { useTranslations } from 'use-intl';

import { useFilters } from '@/hooks/useFilters';

import { ChoiceSheet } from './parts/ChoiceSheet';
import { useFilterEvents } from './useFilterEvents';
import { type FilterSheetProps, useFilterSheet } from './useFilterSheet';

/** Sorts the screen's list with one tap. */
export function SortBottomSheet(props: FilterSheetProps) {
  const t = useTranslations('components.filters.sortBottomSheet');
  const sheet = useFilterSheet(props);
  const { values, setValues } = useFilters();
  const { reportChoice } = useFilterEvents();

  function choose(sortBy: string) {
    if (!sheet.visible) return;
    reportChoice('sort', values.sortBy, sortBy);
    setValues({ sortBy });
    sheet.onClose();
  }

  return (
    <ChoiceSheet sheet={sheet} title={t('title')}>
      {({ SortingOptions }) => <SortingOptions selectedOption={values.sortBy} onOptionSelect={choose} />}
    </ChoiceSheet>
  );
}
