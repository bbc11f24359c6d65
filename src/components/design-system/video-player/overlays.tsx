import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { PlayIcon } from '../icons';
import { PosterBackdrop } from './PosterBackdrop';
import { greys } from '../greys';

interface OverlayProps {
  posterUrl?: string;
}

/** The poster as one large play button. */
export function IdleOverlay({ posterUrl, onPlay }: OverlayProps & { onPlay: () => void }) {
  const t = useTranslations('components.videoPlayerWithPoster');
  const scale = useSharedValue(1);
  const pressedStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('playA11y')}
      onPress={onPlay}
      onPressIn={() => scale.set(withTiming(0.94, { duration: 90 }))}
      onPressOut={() => scale.set(withTiming(1, { duration: 140 }))}
      style={styles.overlay}
    >
      <PosterBackdrop posterUrl={posterUrl} />
      <View style={styles.halo}>
        <Animated.View style={[styles.play, pressedStyle]}>
          <PlayIcon size={30} strokeWidth={2.5} color={greys.ink} />
        </Animated.View>
      </View>
      <View style={styles.caption}>
        <AppText style={styles.label}>{t('tapToPlay')}</AppText>
      </View>
    </Pressable>
  );
}

export function LoadingOverlay({ posterUrl }: OverlayProps) {
  const t = useTranslations('components.videoPlayerWithPoster');
  return (
    <View accessibilityLiveRegion="polite" style={styles.overlay} testID="video-loading-overlay">
      <PosterBackdrop posterUrl={posterUrl} />
      <View style={[styles.caption, styles.loading]}>
        <ActivityIndicator size="large" color="#FFFFFF" />
        <AppText style={styles.label}>{t('loading')}</AppText>
      </View>
    </View>
  );
}

export function ErrorOverlay({ posterUrl, onRetry }: OverlayProps & { onRetry: () => void }) {
  const t = useTranslations('components.videoPlayerWithPoster');
  return (
    <View style={styles.overlay} testID="video-error-overlay">
      <PosterBackdrop posterUrl={posterUrl} />
      <View style={styles.card}>
        <AppText style={styles.errorTitle}>{t('errorTitle')}</AppText>
        <AppText size="sm" style={styles.errorBody}>
          {t('errorBody')}
        </AppText>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('retryA11y')}
          onPress={onRetry}
          style={({ pressed }) => [styles.retry, pressed && styles.pressed]}
          testID="video-retry-button"
        >
          <AppText size="sm" style={styles.retryLabel}>
            {t('retry')}
          </AppText>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 12 },
  halo: {
    width: 108,
    height: 108,
    borderRadius: 54,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.24)',
  },
  play: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  // Posters are often light, and full of text themselves.
  caption: {
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 18,
    backgroundColor: 'rgba(17, 24, 39, 0.55)',
  },
  loading: { paddingVertical: 14 },
  label: {
    color: '#FFFFFF',
    fontWeight: '600',
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 8,
  },
  card: {
    width: '82%',
    alignItems: 'center',
    padding: 20,
    borderRadius: 20,
    backgroundColor: 'rgba(17, 24, 39, 0.82)',
  },
  errorTitle: { color: '#FFFFFF', fontWeight: '700', textAlign: 'center' },
  errorBody: { marginTop: 6, color: greys.line, lineHeight: 20, textAlign: 'center' },
  retry: {
    minHeight: 44,
    marginTop: 16,
    paddingHorizontal: 24,
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#FFFFFF',
  },
  pressed: { backgroundColor: greys.line },
  retryLabel: { color: greys.ink, fontWeight: '700', textAlign: 'center' },
});
