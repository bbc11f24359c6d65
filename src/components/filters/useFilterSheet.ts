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

/** Puts a sheet behind its handle; gives what `AppBottomSheet` takes. */
export function useFilterSheet({ bottomSheetRef, onClose }: FilterSheetProps) {
  const [visible, setVisible] = useState(false);
  useImperativeHandle(
    bottomSheetRef,
    () => ({ present: () => setVisible(true), dismiss: () => setVisible(false) }),
    [],
  );
  return { visible, onClose: () => setVisible(false), onClosed: onClose };
}
