import { useIsFocused } from 'expo-router/react-navigation';
import { memo, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { Colors } from '@/components/design-system/layout/Colors';

const HOLD_MS = 3000;
const FADE_MS = 220;

interface Props {
  exampleQueries: readonly string[];
  searchPrefix: string;
  isVisible: boolean;
  fontSize: number;
}

function shuffled(terms: readonly string[]): string[] {
  const order = [...terms];
  for (let place = order.length - 1; place > 0; place--) {
    const other = Math.floor(Math.random() * (place + 1));
    [order[place], order[other]] = [order[other]!, order[place]!];
  }
  return order;
}

/** One example of a search after the other, while its screen is in front. */
export const AnimatedPlaceholder = memo(function AnimatedPlaceholder(props: Props) {
  const { exampleQueries, searchPrefix, isVisible, fontSize } = props;
  const terms = useMemo(() => shuffled(exampleQueries), [exampleQueries]);
  const [turn, setTurn] = useState(0);
  const opacity = useSharedValue(1);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const rotates = useIsFocused() && isVisible && terms.length >= 2;

  useEffect(() => {
    if (!rotates) return;
    let timer = setTimeout(fadeOut, HOLD_MS);
    function fadeOut() {
      opacity.set(withTiming(0, { duration: FADE_MS }));
      timer = setTimeout(showNext, FADE_MS);
    }
    function showNext() {
      setTurn((current) => current + 1);
      opacity.set(withTiming(1, { duration: FADE_MS, easing: Easing.out(Easing.quad) }));
      timer = setTimeout(fadeOut, FADE_MS + HOLD_MS);
    }
    return () => {
      clearTimeout(timer);
      opacity.set(1);
      setTurn(0);
    };
  }, [rotates, opacity]);

  if (!isVisible || terms.length === 0) return null;
  return (
    <View aria-hidden style={styles.row}>
      <AppText size={fontSize} style={styles.text}>{`${searchPrefix}\u00a0`}</AppText>
      <Animated.View style={[styles.term, fade]}>
        <AppText size={fontSize} numberOfLines={1} style={styles.text}>
          {terms[turn % terms.length]}
        </AppText>
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  term: { flex: 1 },
  text: { color: Colors.light.searchPlaceholder },
});
