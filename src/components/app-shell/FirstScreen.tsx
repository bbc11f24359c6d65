import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  getLaunchOrigin,
  readHrefToReopen,
  readNewLaunchLink,
  takeUnstoredRoute,
} from '@/lib/navigation/launch';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { openFirstRoute } from '@/lib/navigation/openFirstRoute';
import { parseDeepLinkToRoute } from '@/lib/navigation/parseDeepLinkToRoute';
import {
  isRootBaseScreenReady,
  markRootBaseScreenReady,
  ROOT_MODAL_BASE_ROUTE,
} from '@/lib/navigation/rootModals';
import { chooseInitialRoute, isDevelopmentClientLaunchUrl } from '@/lib/navigation/route-state';
import { isNotificationWaiting } from '@/lib/notifications/handledResponses';
import { redactIncomingLink } from '@/lib/redactLink';
import { mmkv } from '@/lib/storage';
import { getStartupURL } from '@/lib/updates/startupUrl';

import { takePlaceBeforeOutage } from './placeBeforeOutage';
import { StillStarting } from './StartupCover';

async function chooseFirstRoute() {
  const beforeOutage = takePlaceBeforeOutage();
  if (beforeOutage) return { href: beforeOutage, isReopened: true };
  // A shopper who is sent back here later does not start the app: its link or notification has been opened long ago.
  if (isRootBaseScreenReady()) return { href: ROOT_MODAL_BASE_ROUTE, isReopened: false };
  // A link that cannot be read counts as none: the shopper still gets a screen.
  const launchLink = await getStartupURL(mmkv, readNewLaunchLink).catch(() => null);
  const link = isDevelopmentClientLaunchUrl(launchLink) ? null : launchLink;
  const unstored = takeUnstoredRoute();
  const restored = link || isNotificationWaiting() ? null : (unstored ?? readHrefToReopen(launchLink));
  const href = chooseInitialRoute(link, restored, parseDeepLinkToRoute);
  const reason = link ? '(deep link)' : restored ? '(restored)' : '(default)';
  logger.debug(
    { context: LOG_CONTEXTS.NAVIGATION },
    '[Index] Navigating to:',
    redactIncomingLink(href),
    reason,
    `launchOrigin=${getLaunchOrigin()}`,
  );
  return { href, isReopened: restored !== null };
}

/** Replaces itself by the first real screen as soon as the navigator is ready; until then the skeleton stays. */
export function Index() {
  const router = useRouter();
  const isDecided = useRef(false);

  useEffect(() => {
    let isCurrent = true;
    void chooseFirstRoute().then(({ href, isReopened }) => {
      NavigationState.runWhenReady(() => {
        if (!isCurrent || isDecided.current) return;
        isDecided.current = true;
        openFirstRoute(router, href, isReopened);
        markRootBaseScreenReady();
      });
    });
    return () => {
      isCurrent = false;
    };
  }, [router]);

  return useIsFocused() ? <StillStarting /> : null;
}
