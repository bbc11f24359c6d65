import { ActivityIndicator, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Colors } from '@/components/design-system/layout/Colors';

const FOOTER_HEIGHT = 128;

/** Opens under the last deal while more are on their way. */
export function LoadingMoreFooter({ isLoading }: { isLoading: boolean }) {
  const t = useTranslations('components.home');
  const progress = useDerivedValue(() => withTiming(isLoading ? 1 : 0, { duration: 500 }));
  const opening = useAnimatedStyle(() => ({
    height: FOOTER_HEIGHT * progress.get(),
    opacity: progress.get(),
  }));
  return (
    <Animated.View style={[styles.footer, opening]}>
      {isLoading && (
        <>
          <ActivityIndicator size="large" color={Colors.light.tint} />
          <AppText size="sm" style={styles.hint}>
            {t('loading.loadingMore')}
          </AppText>
        </>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', justifyContent: 'center', gap: 7, overflow: 'hidden' },
  hint: { textAlign: 'center', color: greys.muted },
});
