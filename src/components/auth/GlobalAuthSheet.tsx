import { useEffect, useState, type ComponentType } from 'react';
import { useTranslations } from 'use-intl';

import { logAuthError } from '@/lib/auth/failures';
import { showSystemAlert } from '@/lib/platform/system-alert';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';

import type { AuthSheetProps } from './AuthSheet';

interface Opening {
  Sheet: ComponentType<AuthSheetProps>;
  requestId: number;
  /** A dismissal that comes after the request ends it, also while the sheet's code is still on its way. */
  dismissRequestId: number;
}

/** Shows the sign-in sheet whenever a screen asks for it. Sheet and form load with the first request. */
export function GlobalAuthSheet() {
  const t = useTranslations('components.auth.errors');
  const { mode, requestId, dismissRequestId, dismissAuthSheet } = useAuthSheetStore();
  const [opening, setOpening] = useState<Opening>();

  useEffect(() => {
    const request = useAuthSheetStore.getState();
    if (!request.consumePresentRequest()) return;
    loadSheet().then(
      (Sheet) => setOpening({ Sheet, requestId, dismissRequestId: request.dismissRequestId }),
      (error) => {
        logAuthError('The sign-in sheet did not load:', error);
        showSystemAlert(t('unavailable'));
      },
    );
  }, [requestId, t]);

  if (!opening) return null;
  return (
    <opening.Sheet
      key={opening.requestId}
      mode={mode}
      visible={opening.dismissRequestId === dismissRequestId}
      onClose={dismissAuthSheet}
    />
  );
}

const loadSheet = async () => (await import('./AuthSheet')).AuthSheet;
