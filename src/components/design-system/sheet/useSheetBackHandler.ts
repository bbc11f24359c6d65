import { useEffect, useEffectEvent } from 'react';

import { addBackListener } from '@/lib/platform/backButton';

/**
 * While a sheet is open, the back button closes it and the screen stays. Of several open sheets, the newest closes
 * first.
 */
export function useSheetBackHandler(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    return addBackListener(() => {
      close();
      return true;
    });
  }, [isOpen]);
}
