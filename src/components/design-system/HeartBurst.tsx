import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Easing } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { EffectPart, EffectStage, track } from './EffectPart';
import { HEART_PATH } from './heartPaths';
import { tints } from './tints';
import { useReplay } from './useReplay';

const ORANGE = '#ff6a24';
const COINS = [ORANGE, tints.orange, '#fb923c', tints.amber, '#facc15', '#fbbf24'];
const SPARKLES = [tints.faintOrange, '#fde68a', tints.faintOrange, '#fde68a'];
const TIMING = { duration: 800, easing: Easing.bezier(0.22, 0.9, 0.3, 1) };

interface Props {
  /** Plays whenever this changes; 0 has never played. */
  trigger: number;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A ring, coins and sparkles that fly out from behind a heart. It lets every touch through. */
export const HeartBurst = memo(function HeartBurst({ trigger, size = 96, style }: Props) {
  const progress = useReplay(trigger, TIMING);
  if (trigger === 0) return null;

  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <EffectStage size={size} style={style}>
      <EffectPart
        progress={progress}
        scale={track([0, 0], [0.55, 0.6], [1, 1.1])}
        opacity={track([0, 0.95], [0.55, 0.55], [1, 0])}
      >
        <View style={[circle, styles.ring]} />
      </EffectPart>
      <EffectPart
        progress={progress}
        scale={track([0, 0], [0.55, 0.75], [1, 1])}
        opacity={track([0, 0.35], [0.55, 0.12], [1, 0])}
      >
        <View style={[circle, styles.glow]} />
      </EffectPart>
      {COINS.map((color, index) => {
        const { x, y } = towards(index / COINS.length, size / 2);
        return (
          <EffectPart
            key={color}
            progress={progress}
            x={track([0, 0], [0.55, 1.15 * x], [1, 1.05 * x])}
            y={track([0, 0], [0.55, 1.15 * y], [1, 1.05 * y])}
            scale={track([0, 0], [0.55, 1.2], [1, 0.3])}
            opacity={track([0, 0], [0.1, 1], [0.55, 1], [1, 0])}
          >
            <View style={[styles.coin, { backgroundColor: color, boxShadow: `0px 0px 4px ${color}B3` }]} />
          </EffectPart>
        );
      })}
      {SPARKLES.map((color, index) => {
        const { x, y } = towards((index + 0.5) / SPARKLES.length, 0.72 * (size / 2));
        return (
          <EffectPart
            key={index}
            progress={progress}
            x={track([0, 0], [0.5, 1.05 * x], [1, x])}
            y={track([0, 0], [0.5, 1.05 * y], [1, y])}
            scale={track([0, 0], [0.5, 1.1], [1, 0])}
            rotation={track([0, 0], [1, 260])}
            opacity={track([0, 0], [0.15, 1], [0.55, 1], [1, 0])}
          >
            <Svg width={14} height={14} viewBox="0 0 12 12">
              <Path d="M6 0 7 5 12 6 7 7 6 12 5 7 0 6 5 5Z" fill={color} />
            </Svg>
          </EffectPart>
        );
      })}
      <EffectPart
        progress={progress}
        y={track([0, 0], [0.35, -8], [1, -26])}
        scale={track([0, 0.4], [0.35, 1], [1, 0.9])}
        opacity={track([0, 0], [0.1, 0.95], [0.5, 0.95], [1, 0])}
      >
        <Svg width={22} height={22} viewBox="0 0 24 24">
          <Path d={HEART_PATH} fill={ORANGE} />
        </Svg>
      </EffectPart>
    </EffectStage>
  );
});

/** The point at `distance` from the centre, after this part of a full turn clockwise from the top. */
function towards(turn: number, distance: number) {
  const angle = (turn - 0.25) * 2 * Math.PI;
  return { x: distance * Math.cos(angle), y: distance * Math.sin(angle) };
}

const styles = StyleSheet.create({
  ring: { borderWidth: 2, borderColor: ORANGE },
  glow: { backgroundColor: ORANGE },
  coin: { width: 7, height: 7, borderRadius: 3.5 },
});
