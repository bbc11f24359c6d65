import { useEffect } from 'react';

import { addBackListener } from '@/lib/platform/back-button';

/** While a sheet is open, the back button closes it and the screen stays. */
export function useSheetBackHandler(isOpen: boolean, onClose: () => void): void {
  useEffect(() => {
    if (!isOpen) return;
    return addBackListener(() => {
      onClose();
      return true;
    });
  }, [isOpen, onClose]);
}
