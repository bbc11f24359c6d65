import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { LoadingManGif } from '@/components/top-deals/LoadingManGif';

import { withNextPhrase } from './loadingPhrases';

const PHRASE_MS = 2_000;
const FADE = { duration: 300, easing: Easing.inOut(Easing.ease) };

/** Covers the screens on the way from a notification to its deal. */
export function NotificationLoadingScreen({ visible }: { visible: boolean }) {
  const [phrases, setPhrases] = useState(() => withNextPhrase([]));
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    if (!visible) return;
    let change: ReturnType<typeof setTimeout> | undefined;
    const pace = setInterval(() => {
      opacity.set(withTiming(0, FADE));
      change = setTimeout(() => {
        setPhrases(withNextPhrase);
        opacity.set(withTiming(1, FADE));
      }, FADE.duration);
    }, PHRASE_MS);
    return () => {
      clearInterval(pace);
      clearTimeout(change);
      opacity.set(1);
    };
  }, [visible, opacity]);

  if (!visible) return null;
  return (
    <View
      testID="notification-cover"
      style={[StyleSheet.absoluteFill, styles.cover]}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={phrases.at(-1)}
      accessibilityViewIsModal
      onStartShouldSetResponder={() => true}
    >
      <LoadingManGif widthPercent={60} />
      <Animated.View style={fading}>
        <AppText size="lg" style={styles.phrase}>
          {phrases.at(-1)}
        </AppText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    zIndex: 9999,
    elevation: 9999,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: 'white',
  },
  phrase: { fontWeight: '600', lineHeight: 26, textAlign: 'center', color: greys.ink },
});
