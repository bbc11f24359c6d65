import { type Ref, useImperativeHandle, useState } from 'react';

/** How a screen, or its filter row, opens a filter sheet that is mounted beside it. */
export interface FilterSheetHandle {
  present(): void;
  dismiss(): void;
}

export interface FilterSheetProps {
  bottomSheetRef: Ref<FilterSheetHandle>;
  /** Once each time the sheet has closed, whoever closed it. */
  onClose?: () => void;
}

/** What `AppBottomSheet` takes. */
export interface SheetState {
  visible: boolean;
  onClose: () => void;
  onClosed?: () => void;
}

/** Puts a sheet behind its handle. */
export function useFilterSheet({ bottomSheetRef, onClose }: FilterSheetProps): SheetState {
  const [visible, setVisible] = useState(false);
  useImperativeHandle(
    bottomSheetRef,
    () => ({ present: () => setVisible(true), dismiss: () => setVisible(false) }),
    [],
  );
  return { visible, onClose: () => setVisible(false), onClosed: onClose };
}
