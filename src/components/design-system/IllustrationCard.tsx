import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import type { IllustrationCardLook } from './stateIllustrations';

type Props = {
  card: IllustrationCardLook;
  position: ViewStyle;
  animatedStyle: AnimatedStyle<ViewStyle>;
};

/** A little card with an icon and two lines that stand for text. */
export function IllustrationCard({ card, position, animatedStyle }: Props) {
  const Icon = card.icon;
  return (
    <Animated.View style={[styles.card, { backgroundColor: card.background }, position, animatedStyle]}>
      <View style={styles.icon}>
        <Icon size={21} color={card.ink} strokeWidth={2.1} />
      </View>
      <View style={[styles.line, styles.firstLine, { backgroundColor: card.ink }]} />
      <View style={[styles.line, styles.secondLine, { backgroundColor: card.ink }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    width: 78,
    height: 68,
    borderRadius: 22,
    padding: 14,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(15, 23, 42, 0.08)',
    boxShadow: '0px 6px 12px rgba(15, 23, 42, 0.08)',
  },
  icon: { width: 28, height: 24, alignItems: 'center', justifyContent: 'center' },
  line: { height: 4, borderRadius: 2 },
  firstLine: { width: 34, marginTop: 4, opacity: 0.28 },
  secondLine: { width: 20, marginTop: 5, opacity: 0.16 },
});
