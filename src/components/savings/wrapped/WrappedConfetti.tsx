import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { G, Path, Rect } from 'react-native-svg';

import { tints } from '@/components/design-system/tints';
import { useMayMove } from '@/hooks/useMayMove';

const GREEN = '#16A34A';
const YELLOW = '#FACC15';
const BLUE = '#2563EB';

/** The frame in which the pieces have their places. */
const FRAME = { width: 402, height: 874 };
const LOOP_MS = 18_000;

const piece = (x: number, y: number, width: number, height: number, turn: number, color: string) => ({
  x,
  y,
  width,
  height,
  turn,
  color,
  isSquiggle: false,
});
const squiggle = (x: number, y: number, turn: number, color: string) => ({
  ...piece(x, y, 20, 14, turn, color),
  isSquiggle: true,
});

type Piece = ReturnType<typeof piece>;

/** Nothing is left to chance: the same record always gives the same picture. */
const PIECES: Piece[] = [
  piece(157, 68, 7, 16, -68, GREEN),
  piece(299, 73, 5, 5, 0, tints.buttonOrange),
  squiggle(17, 130, 38, GREEN),
  piece(77, 73, 7, 7, 0, YELLOW),
  squiggle(92, 135, 65, GREEN),
  squiggle(14, 426, -62, GREEN),
  piece(7, 570, 3, 15, -67, BLUE),
  squiggle(6, 204, 17, GREEN),
  piece(11, 308, 8, 15, -22, BLUE),
  piece(11, 569, 9, 11, 50, YELLOW),
  squiggle(21, 498, -22, GREEN),
  piece(30, 342, 4, 16, -27, YELLOW),
  piece(366, 432, 8, 8, 0, tints.buttonOrange),
  piece(353, 565, 6, 6, 0, YELLOW),
  piece(354, 656, 7, 16, 42, tints.buttonOrange),
  piece(377, 249, 5, 5, 0, BLUE),
  piece(389, 333, 6, 6, 0, BLUE),
  piece(375, 679, 7, 12, -3, YELLOW),
  piece(369, 694, 6, 6, 0, GREEN),
  piece(69, 648, 8, 15, 51, '#FFFFFF'),
  piece(264, 671, 3, 14, -19, YELLOW),
  piece(288, 672, 7, 15, 64, YELLOW),
  piece(193, 677, 7, 7, 0, YELLOW),
  piece(248, 678, 9, 13, -32, YELLOW),
  squiggle(337, 642, 67, BLUE),
];

function Shape({ width, height, color, isSquiggle }: Piece) {
  return isSquiggle ? (
    <Path
      d="M1 9C3.5 1.5 6.5 12.5 9.5 5S16 9 19 3"
      fill="none"
      stroke={color}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
  ) : (
    <Rect width={width} height={height} rx={width === height ? width / 2 : 2} fill={color} />
  );
}

/** The pieces at rest, as shapes of the picture that is shared. */
export function ReceiptConfetti() {
  return PIECES.map((each, index) => (
    <G key={index} transform={`translate(${each.x} ${each.y - 62}) rotate(${each.turn})`}>
      <Shape {...each} />
    </G>
  ));
}

interface Layer {
  width: number;
  height: number;
}

export function WrappedConfetti({ paused = false, ...layer }: Layer & { paused?: boolean }) {
  const isFalling = useMayMove() && !paused;
  const progress = useSharedValue(0);
  useEffect(() => {
    if (!isFalling) return;
    progress.set(0);
    progress.set(withRepeat(withTiming(1, { duration: LOOP_MS, easing: Easing.linear }), -1));
    return () => cancelAnimation(progress);
  }, [isFalling, progress]);

  return (
    <View aria-hidden style={styles.layer} testID="wrapped-confetti">
      {PIECES.map((each, index) => (
        <ConfettiPiece key={index} {...layer} piece={each} index={index} progress={progress} />
      ))}
    </View>
  );
}

type ConfettiPieceProps = Layer & { piece: Piece; index: number; progress: SharedValue<number> };

function ConfettiPiece({ piece, index, progress, width, height }: ConfettiPieceProps) {
  const left = (piece.x / FRAME.width) * width;
  const top = (piece.y / FRAME.height) * height;
  const { turn } = piece;
  const motion = useAnimatedStyle(() => {
    const time = progress.get();
    return {
      transform: [
        { translateX: left + Math.sin(2 * Math.PI * time + index) * 9 },
        { translateY: ((top + 20 + time * (height + 40)) % (height + 40)) - 20 },
        { rotate: `${turn + time * (index % 2 ? 360 : -360)}deg` },
      ],
    };
  });
  return (
    <Animated.View style={[styles.piece, motion]}>
      <Svg width={piece.width} height={piece.height}>
        <Shape {...piece} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, left: 0 },
});
