import { useFilters } from '@/hooks/useFilters';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import { useFilterEvents } from './useFilterEvents';
import { type FilterSheetProps, useFilterSheet } from './useFilterSheet';

const REPORTED_AS = { sortBy: 'sort', store: 'store', condition: 'condition' } as const;

/** A sheet that sets one filter with one tap, and closes. While it leaves, it takes no second choice. */
export function useFilterChoice<Field extends keyof typeof REPORTED_AS, Choice extends FilterState[Field]>(
  field: Field,
  props: FilterSheetProps,
  onApplied?: (chosen: Choice) => void,
) {
  const sheet = useFilterSheet(props);
  const { values, setValues } = useFilters();
  const { reportChoice } = useFilterEvents();
  const selected = values[field];

  function choose(chosen: Choice) {
    if (!sheet.visible) return;
    reportChoice(REPORTED_AS[field], selected, chosen);
    setValues({ [field]: chosen });
    sheet.onClose();
    onApplied?.(chosen);
  }

  return { sheet, selected, choose };
}
