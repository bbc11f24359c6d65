import { useSheetCode } from '@/hooks/useSheetCode';

import { type FilterSheetProps, useFilterSheet } from './useFilterSheet';

const loadSheet = () => import('./sheets/SavedFiltersSheet');

/** The saved sets, to be applied to the screen's list or deleted. */
export function SavedFiltersBottomSheet({
  isStoreLocked,
  ...props
}: FilterSheetProps & { isStoreLocked?: boolean }) {
  const sheet = useFilterSheet(props);
  const code = useSheetCode(loadSheet, sheet);
  return code ? <code.SavedFiltersSheet sheet={sheet} isStoreLocked={isStoreLocked} /> : null;
}
