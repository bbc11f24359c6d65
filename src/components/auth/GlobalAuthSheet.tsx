import { useEffect, useState } from 'react';

import { lazySheet } from '@/components/design-system/sheet/lazySheet';
import { useAuth } from '@/hooks/useAuth';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';

const AuthSheet = lazySheet(async () => ({ Sheet: (await import('./AuthSheet')).AuthSheet }));

/** Shows the sign-in sheet whenever a screen asks for it. Sheet and form load with the first request. */
export function GlobalAuthSheet() {
  const { user } = useAuth();
  const { mode, wish, dismissRequestId, dismissAuthSheet } = useAuthSheetStore();
  // A dismissal that comes after the request ends it, also while the sheet's code is still on its way.
  const [opening, setOpening] = useState<{ requestId: number; dismissRequestId: number }>();

  useEffect(() => {
    const takeRequest = () => {
      const { consumePresentRequest, requestId, dismissRequestId } = useAuthSheetStore.getState();
      if (consumePresentRequest()) setOpening({ requestId, dismissRequestId });
    };
    takeRequest();
    return useAuthSheetStore.subscribe(takeRequest);
  }, []);

  function close() {
    dismissAuthSheet();
    // By then every provider has taken the shopper in.
    if (user && wish) queueMicrotask(wish);
  }

  if (!opening) return null;
  return (
    <AuthSheet
      key={opening.requestId}
      mode={mode}
      visible={opening.dismissRequestId === dismissRequestId}
      onClose={close}
    />
  );
}
