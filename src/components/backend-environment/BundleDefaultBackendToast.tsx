import { useEffect } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import { envPreviewBackendPrNumber } from '@korvanta/api';
import { formatHostname } from '@korvanta/utils/formats';

/** Tells an admin that an update dropped the backend chosen by hand. Draws nothing. */
export function BundleDefaultBackendToast() {
  const t = useTranslations('native.backendEnvironmentToast');
  const url = useBackendEnvironmentStore((state) => state.autoSwitchedToBundleDefault);

  useEffect(() => {
    if (!url) return;
    const pr = envPreviewBackendPrNumber();
    // As text, or the number would be grouped like an amount.
    showToast(
      pr === null ? t('hostSwitched', { host: formatHostname(url) }) : t('previewSwitched', { pr: `${pr}` }),
    );
  }, [url, t]);
  return null;
}
