import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { useHasLasted } from '@/hooks/useHasLasted';

import { OtaLoadingView } from './OtaLoadingView';

/** After this long a download gives the app back to the shopper. */
const DOWNLOAD_COVER_LIMIT_MS = 30_000;

/** Covers the app while an update that is about to be reloaded into arrives, and during that reload. */
export function OtaLoadingScreen({ downloading, reloading }: { downloading: boolean; reloading: boolean }) {
  const t = useTranslations('otaUpdate');
  const isTimedOut = useHasLasted(downloading, DOWNLOAD_COVER_LIMIT_MS);

  if (!reloading && (!downloading || isTimedOut)) return null;
  return (
    <View
      testID="ota-loading-overlay"
      style={[StyleSheet.absoluteFill, styles.aboveAll]}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('loading')}
      accessibilityViewIsModal
      onStartShouldSetResponder={() => true}
    >
      <View style={StyleSheet.absoluteFill} aria-hidden>
        <OtaLoadingView />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ aboveAll: { zIndex: 100_000, elevation: 100_000 } });
