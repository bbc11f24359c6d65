import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { Easing } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { Entrance } from '@/components/design-system/Entrance';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';

import { useFadeOut } from './heroParts';
import { useFloat } from '../shared/useFloat';

const PEACH = '#F6D5BD';
/** In a narrower window the bubble shrinks with the picture, or it would cover the mascot. */
const FULL_SIZE_WIDTH = 390;
const SPRINGY = Easing.out(Easing.back(1.4));

export function WelcomeBubble({ label, live }: { label: string; live: boolean }) {
  const float = useFloat(live, { height: 2, legMs: 1600, turn: 4 });
  const scale = Math.min(1, useWindowDimensions().width / FULL_SIZE_WIDTH);
  return (
    <Animated.View exiting={useFadeOut(150)} style={styles.place} testID="onboarding-welcome-bubble">
      <Entrance scale={0} duration={400} delay={350} easing={SPRINGY}>
        <Animated.View style={[styles.lip, float]}>
          <View style={[styles.tail, styles.lipTail]} />
          <View style={[styles.tail, styles.faceTail]} />
          <View style={[styles.face, { paddingHorizontal: 16 * scale, paddingVertical: 8 * scale }]}>
            <AppText
              size={18 * scale}
              allowFontScaling={false}
              style={[styles.label, { lineHeight: 22 * scale }]}
            >
              {label}
            </AppText>
          </View>
        </Animated.View>
      </Entrance>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // A long greeting begins further left rather than break.
  place: { position: 'absolute', top: '2%', right: 0, minWidth: '38%', alignItems: 'flex-start' },
  lip: {
    paddingBottom: 3,
    borderRadius: 18,
    backgroundColor: PEACH,
    boxShadow: '0px 8px 18px rgba(251, 113, 24, 0.22)',
  },
  face: { borderRadius: 18, backgroundColor: '#FFFFFF' },
  label: { color: ORANGE_CTA_FACE, fontWeight: '800', letterSpacing: -0.3 },
  tail: {
    position: 'absolute',
    left: 14,
    width: 14,
    height: 14,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
  lipTail: { bottom: -6, backgroundColor: PEACH },
  faceTail: { bottom: -3, backgroundColor: '#FFFFFF' },
});
