import { useEffect } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { requestTrackingPermission } from '@/lib/analytics/requestTrackingPermission';
import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { waitForFirstLaunchWork } from '@/lib/appsflyer/firstLaunchWork';

const INSTALL_REPORT_WAIT_MS = 15_000;

/** Once the app stands: asks for permission to track, then opens the link that the install came by. */
export function AttributionStart() {
  const { track } = useAnalytics();
  useEffect(() => {
    void requestTrackingPermission(track)
      .then(() => waitForFirstLaunchWork(INSTALL_REPORT_WAIT_MS))
      .then(() => appsFlyerService.handleDeferredDeepLink());
  }, [track]);
  return null;
}
