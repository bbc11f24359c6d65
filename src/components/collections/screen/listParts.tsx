import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Compass } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';

const FOOTER_HEIGHT = 128;

export function ListNote({ title, hint, ruled = false }: { title: string; hint: string; ruled?: boolean }) {
  return (
    <View style={[styles.note, ruled && styles.ruled]}>
      <AppText accessibilityRole="header" size="lg" style={[styles.heading, styles.centered]}>
        {title}
      </AppText>
      <AppText size="sm" style={styles.hint}>
        {hint}
      </AppText>
    </View>
  );
}

export function ItemsSectionTitle({ title }: { title?: string }) {
  return (
    <AppText accessibilityRole="header" size="lg" style={[styles.heading, styles.itemsTitle]}>
      {title}
    </AppText>
  );
}

export function ExploreBand() {
  const t = useTranslations('components.pages.collections');
  return (
    <View style={styles.band}>
      <View style={styles.badge}>
        <Compass size={18} color={Colors.light.tint} />
      </View>
      <AppText accessibilityRole="header" style={[styles.heading, styles.bandTitle]}>
        {t('exploreMore')}
      </AppText>
    </View>
  );
}

export function FallbackLoader() {
  const { height } = useWindowDimensions();
  return <ActivityIndicator size="large" color={Colors.light.tint} style={{ height: 0.9 * height }} />;
}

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
  note: { gap: 7, paddingHorizontal: 28, paddingVertical: 42 },
  ruled: { paddingVertical: 21, borderTopWidth: 1, borderTopColor: greys.line },
  heading: { fontWeight: '700', color: greys.ink },
  centered: { textAlign: 'center' },
  hint: { textAlign: 'center', color: greys.muted },
  itemsTitle: { paddingHorizontal: 14, paddingTop: 14, paddingBottom: 7 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10.5,
    paddingHorizontal: 14,
    paddingVertical: 10.5,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: greys.line,
    backgroundColor: '#fff',
  },
  badge: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFF1EB',
  },
  bandTitle: { flex: 1 },
  footer: { alignItems: 'center', justifyContent: 'center', gap: 7, overflow: 'hidden' },
});
