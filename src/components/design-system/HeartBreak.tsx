import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Easing } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { EffectPart, EffectStage, track } from './EffectPart';
import { LEFT_HALF_PATH, RIGHT_HALF_PATH } from './heartPaths';
import { tints } from './tints';
import { useReplay } from './useReplay';

const TIMING = { duration: 720, easing: Easing.out(Easing.quad) };
const HALVES = [
  { path: LEFT_HALF_PATH, direction: -1 },
  { path: RIGHT_HALF_PATH, direction: 1 },
];

interface Props {
  /** Plays whenever this changes; 0 has never played. */
  trigger: number;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A heart that splits along a crack; its halves drift apart and fall. It lets every touch through. */
export const HeartBreak = memo(function HeartBreak({
  trigger,
  size = 20,
  color = tints.brightRed,
  style,
}: Props) {
  const progress = useReplay(trigger, TIMING);
  if (trigger === 0) return null;

  return (
    <EffectStage size={size} style={style}>
      {HALVES.map(({ path, direction }) => (
        <EffectPart
          key={direction}
          progress={progress}
          x={track([0, 0], [0.15, 0.5 * direction], [1, 0.42 * size * direction])}
          y={track([0, 0], [0.15, -0.07 * size], [0.4, -0.02 * size], [1, 0.5 * size])}
          rotation={track([0, 0], [0.15, -3 * direction], [1, 34 * direction])}
          scale={track([0, 1], [1, 0.86])}
          opacity={track([0, 1], [0.55, 0.85], [1, 0])}
        >
          <Svg width={size} height={size} viewBox="0 0 24 24">
            <Path d={path} fill={color} />
          </Svg>
        </EffectPart>
      ))}
    </EffectStage>
  );
});
