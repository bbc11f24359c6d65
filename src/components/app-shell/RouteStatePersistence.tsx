import { useGlobalSearchParams, usePathname, useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

import {
  getCurrentRuntimeId,
  getLaunchOrigin,
  isJsReloadLaunch,
  readHrefToReopen,
  readNewLaunchLink,
} from '@/lib/navigation/launch';
import { buildRestorableHref } from '@/lib/navigation/restorableHref';
import { markRootBaseScreenReady } from '@/lib/navigation/rootModals';
import {
  forgetRestorableHref,
  LAST_ROUTE_STATE_KEY,
  persistRestorableHref,
  shouldRestorePersistedHref,
} from '@/lib/navigation/route-state';
import { isNotificationWaiting } from '@/lib/notifications/handledResponses';
import { mmkv } from '@/lib/storage';
import { appendOTALog } from '@/lib/updates/updateLog';

import { useFailedPageStore } from './failed-page-store';

/**
 * Remembers where the shopper is, so that a restart of the app's code can go back there; the first screen does.
 * Writes down, once per launch, whether it will, before anything new is remembered.
 */
export function RouteStatePersistence() {
  const pathname = usePathname();
  const segments = useSegments();
  const params = useGlobalSearchParams();
  const hasFailed = useFailedPageStore(({ count }) => count > 0);
  const href = hasFailed ? null : buildRestorableHref(pathname, segments, params);
  const currentHref = useRef<string | null>(null);
  const isLaunchDecided = useRef(false);

  const remember = () => {
    if (isLaunchDecided.current && currentHref.current) {
      persistRestorableHref(mmkv, currentHref.current, { runtimeId: getCurrentRuntimeId() });
    }
  };

  useEffect(() => {
    if (hasFailed) {
      currentHref.current = null;
      forgetRestorableHref(mmkv);
    } else if (href) {
      currentHref.current = href;
      remember();
    }
  }, [href, hasFailed]);

  useEffect(() => {
    // Whatever has opened it, there is a screen: no first one is left to choose.
    if (pathname !== '/') markRootBaseScreenReady();
  }, [pathname]);

  const decideLaunch = useEffectEvent((launchLink: string | null) => {
    const persistedRaw = mmkv.getString(LAST_ROUTE_STATE_KEY);
    const restorableHref = readHrefToReopen(launchLink);
    const hasPendingNotification = isNotificationWaiting();
    const shouldRestore =
      !hasPendingNotification && shouldRestorePersistedHref(pathname, launchLink, restorableHref);
    appendOTALog('route_restore_decision', {
      launchOrigin: getLaunchOrigin(),
      isJsReload: isJsReloadLaunch(),
      runtimeId: getCurrentRuntimeId(),
      persistedRaw,
      restorableHref,
      pathname,
      hasInitialUrl: launchLink !== null,
      hasPendingNotification,
      shouldRestore,
    });
    isLaunchDecided.current = true;
    if (!shouldRestore) remember();
  });

  useEffect(() => {
    let isMounted = true;
    void readNewLaunchLink().then((link) => isMounted && decideLaunch(link));
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') remember();
    });
    return () => {
      isMounted = false;
      subscription.remove();
    };
  }, []);

  return null;
}
