import {
  type Href,
  Redirect,
  Stack,
  useLocalSearchParams,
  usePathname,
  useRouter,
  useSegments,
} from 'expo-router';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { KorvantaLogoSad } from '@/components/design-system/empty-states/KorvantaLogoSad';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { isMetaCppUrl } from '@/lib/attribution/isMetaCppUrl';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import { mapLinkPath } from '@/lib/navigation/mapWebRouteToNative';
import { safeLinkRoute } from '@/lib/navigation/routableHref';
import { forgetRestorableHref } from '@/lib/navigation/route-state';
import { redactLink } from '@/lib/redactLink';
import { mmkv } from '@/lib/storage';

/** The development tools open the app at this path, which names no screen. */
const DEVELOPMENT_CLIENT_PATH = '/expo-development-client';

/** The screen that the app has for an address of the web site, if any. */
function routeOf(steps: string | string[], query: Record<string, string | string[]>): string | null {
  const path = `/${[steps].flat().map(encodeURIComponent).join('/')}`;
  // A campaign's link names no screen either.
  if (path.startsWith(DEVELOPMENT_CLIENT_PATH) || isMetaCppUrl(WEB_ORIGIN + path)) return '/(tabs)/home';
  const search = new URLSearchParams(
    Object.entries(query).flatMap(([name, values]) => [values].flat().map((value) => [name, value])),
  ).toString();
  const route = mapLinkPath(path, search && `?${search}`);
  return route && safeLinkRoute(route);
}

/** For every address that names no screen: follows one of the web site, else says so and offers the way home. */
export function NotFoundScreen() {
  const { 'not-found': steps = [], ...query } = useLocalSearchParams<Record<string, string | string[]>>();
  const route = routeOf(steps, query);
  return route ? <Redirect href={route as Href} /> : <PageNotFound key={[steps].flat().join('/')} />;
}

function PageNotFound() {
  const t = useTranslations('common');
  const router = useRouter();
  const pathname = redactLink(usePathname());
  const segments = useSegments().join('/');
  const isReported = useRef(false);

  useEffect(() => {
    // A screen that was covered begins its effects anew, and the router then names the page that covered it.
    if (isReported.current) return;
    isReported.current = true;
    logger.error({ context: LOG_CONTEXTS.UI }, '[+not-found] ⛔ Page not found!', { pathname, segments });
  }, [pathname, segments]);
  // A link of another market is stored before anybody knows where it leads.
  useEffect(() => forgetRestorableHref(mmkv), []);

  return (
    <SafeAreaView style={styles.screen}>
      <Stack.Screen options={{ headerShown: false }} />
      <AppEmptyState
        title={t('pageNotFound')}
        description={t('pageNotFoundDescription')}
        visual={<KorvantaLogoSad widthPercent={30} />}
        visualTreatment="custom"
        actionLabel={t('goHome')}
        onAction={() => router.replace('/(tabs)/home')}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#ffffff' } });
