import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { usePostHog } from '@/lib/analytics/PostHogContext';
import { setCrashTags } from '@/lib/platform/crashReporting';
import { redactLink, redactLinkParams } from '@/lib/redactLink';
import { addBreadcrumb } from '@korvanta/utils/crashReporter';

/** Reports each screen to product analytics and leaves its name with the crash reporter. Draws nothing. */
export function PostHogPageViewTracker() {
  const pathname = redactLink(usePathname());
  const params = useGlobalSearchParams();
  const posthog = usePostHog();
  const reportScreen = useEffectEvent(() => posthog?.screen(pathname, redactLinkParams(params)));

  useEffect(() => {
    reportScreen();
    setCrashTags({ screen: pathname });
    addBreadcrumb({ category: 'navigation', message: `Navigated to ${pathname}`, level: 'info' });
  }, [pathname, posthog]);
  return null;
}
