import { type ErrorBoundaryProps, router, useIsFocused, usePathname, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ContentState } from '@/components/design-system/ContentState';
import { TextLink } from '@/components/design-system/TextLink';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { redactLink } from '@/lib/redactLink';
import { forgetFailedLoads } from '@/lib/retryableLazy';
import { reportException } from '@korvanta/utils/crashReporter';
import { extractErrorMessage } from '@korvanta/utils/logger';

import { markPageFailed } from './failed-page-store';
import { TranslationProvider } from './TranslationProvider';

const HOME = '/(tabs)/home';

/** Takes the place of any screen that throws while it is drawn, or whose code does not come. */
export function ScreenErrorBoundary({ error, retry }: ErrorBoundaryProps) {
  const isFocused = useIsFocused();
  const isInTabs = useSegments()[0] === '(tabs)';
  const isHome = usePathname() === '/home';
  useEffect(() => (isFocused ? markPageFailed() : undefined), [isFocused]);

  const goHome = () => (isInTabs ? router.navigate(HOME) : router.dismissTo(HOME));
  return <PageFailure place="screen" error={error} retry={retry} onGoHome={isHome ? undefined : goHome} />;
}

/** Takes the place of the whole app when a provider or a layout throws: texts and navigator have gone with it. */
export function RootErrorBoundary({ error, retry }: ErrorBoundaryProps) {
  useEffect(() => {
    NavigationState.reset();
    return markPageFailed();
  }, []);

  function goHome() {
    NavigationState.runWhenReady(() => router.replace(HOME));
    void retry();
  }

  return (
    <TranslationProvider>
      <PageFailure place="root" error={error} retry={retry} onGoHome={goHome} />
    </TranslationProvider>
  );
}

interface PageFailureProps extends ErrorBoundaryProps {
  place: 'screen' | 'root';
  onGoHome?: () => void;
}

function PageFailure({ place, error, retry, onGoHome }: PageFailureProps) {
  const t = useTranslations('common');

  useEffect(() => {
    forgetFailedLoads();
    logger.error({ context: LOG_CONTEXTS.UI }, 'A page failed:', redactLink(extractErrorMessage(error)));
    reportException(error, { tags: { error_boundary: place } });
  }, [error, place]);

  return (
    <View accessibilityLiveRegion="polite" style={styles.page} testID={`${place}-failure`}>
      <View>
        <ContentState
          kind="error"
          title={t('pageLoadFailed')}
          description={t('retryDescription')}
          action={{ label: t('tryAgain'), onPress: () => void retry() }}
          style={styles.message}
        />
        {onGoHome && (
          <TextLink accessibilityRole="button" onPress={onGoHome} style={styles.home}>
            {t('goHome')}
          </TextLink>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: '#ffffff' },
  message: { flexBasis: 'auto', paddingBottom: 8 },
  home: { alignSelf: 'center', padding: 14 },
});
