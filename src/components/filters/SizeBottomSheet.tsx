import { useSheetCode } from '@/hooks/useSheetCode';

import { type FilterSheetProps, useFilterSheet } from './useFilterSheet';

const loadSheet = () => import('./sheets/SizeSheet');

/** Sizes that reach the list only with "Apply". */
export function SizeBottomSheet(props: FilterSheetProps) {
  const sheet = useFilterSheet(props);
  const code = useSheetCode(loadSheet, sheet);
  return code ? <code.SizeSheet sheet={sheet} /> : null;
}
