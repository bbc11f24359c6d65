import { useSheetCode } from '@/hooks/useSheetCode';

import type { FiltersPanelOptions } from './panel/FiltersContent';
import { type FilterSheetProps, type SheetState, useFilterSheet } from './useFilterSheet';

const loadPanel = () => import('./panel/FiltersPanel');

/** Everything that narrows the screen's list, which follows each touch. */
export function FiltersBottomSheet({
  bottomSheetRef,
  onClose,
  ...options
}: FilterSheetProps & FiltersPanelOptions) {
  return <ControlledFiltersSheet {...useFilterSheet({ bottomSheetRef, onClose })} {...options} />;
}

/** The sheet with all filters, for a screen that keeps the open state itself. */
export function ControlledFiltersSheet({
  visible,
  onClose,
  onClosed,
  ...options
}: SheetState & FiltersPanelOptions) {
  const sheet = { visible, onClose, onClosed };
  const code = useSheetCode(loadPanel, sheet);
  return code ? <code.FiltersPanel sheet={sheet} {...options} /> : null;
}
