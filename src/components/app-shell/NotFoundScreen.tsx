import { Redirect, Stack, usePathname, useRouter, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { KorvantaLogoSad } from '@/components/design-system/empty-states/KorvantaLogoSad';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { LOG_CONTEXTS, logger } from '@/lib/logger';

/** The development tools open the app at this path, which names no screen. */
const DEVELOPMENT_CLIENT_PATH = '/expo-development-client';

/** For every address that leads nowhere: says so, and offers the way home. */
export function NotFoundScreen() {
  const t = useTranslations('common');
  const router = useRouter();
  const pathname = usePathname();
  const segments = useSegments().join('/');
  const isDevelopmentClient = pathname.startsWith(DEVELOPMENT_CLIENT_PATH);

  useEffect(() => {
    if (isDevelopmentClient) return;
    logger.error({ context: LOG_CONTEXTS.UI }, '[+not-found] ⛔ Page not found!', { pathname, segments });
  }, [isDevelopmentClient, pathname, segments]);

  if (isDevelopmentClient) return <Redirect href="/(tabs)/home" />;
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
