import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { CachedImage } from '@/components/design-system/CachedImage';

import { MASCOT_SPOTS, type MascotSpot, OFF_STAGE, planWalk, type StagePose } from './mascotWalk';
import type { TutorialBottomSheetIndex } from '../refreshed/tutorialSlides';
import { useSway } from '../shared/useFloat';

const POSES = {
  point: { image: require('../../../../assets/images/onboarding/mascot/point.png'), aspect: 233 / 360 },
  search: { image: require('../../../../assets/images/onboarding/mascot/search.png'), aspect: 177 / 360 },
  notif: { image: require('../../../../assets/images/onboarding/mascot/notif.png'), aspect: 193 / 360 },
};

const WALK_SHEET = require('../../../../assets/images/onboarding/mascot/walk-sheet.png');
const WALK = { frames: 24, columns: 6, rows: 4, aspect: 253 / 360, feet: 334 / 360, stride: 2.6 };

const FIGURE_HEIGHT = 0.94;
const GROUND = 0.99;
const FADE_MS = 220;

const fadeTo = (opacity: number) => withTiming(opacity, { duration: FADE_MS });

interface Props {
  slideId: TutorialBottomSheetIndex;
  direction: number;
  live: boolean;
}

/** Lies over the frame: the mascot walks off and on between slides, and stands in a pose on some. */
export function MascotStage({ slideId, direction, live }: Props) {
  const [width, setWidth] = useState(0);
  const spot = MASCOT_SPOTS[slideId];
  const handled = useRef<MascotSpot>(undefined);
  const x = useSharedValue(spot?.x ?? OFF_STAGE.left);
  const walking = useSharedValue(0);
  const point = useSharedValue(0);
  const search = useSharedValue(0);
  const notif = useSharedValue(0);
  const bob = useSway(live && spot !== undefined, 1300);

  useEffect(() => {
    const poses = { point, search, notif };
    const from = handled.current;
    handled.current = spot;
    const showOnly = (shown?: MascotSpot) =>
      Object.entries(poses).forEach(([pose, opacity]) => opacity.set(pose === shown?.pose ? 1 : 0));

    // Back from the background, the mascot is where it was.
    if (!live || (spot && spot === from)) {
      x.set(spot?.x ?? OFF_STAGE.left);
      walking.set(0);
      showOnly(spot);
      return;
    }
    if (!from && !spot) return;

    const { exitEdge, entryEdge, exitMs, entryMs } = planWalk(from, spot, direction);
    const walkOff = withTiming(exitEdge, { duration: exitMs, easing: Easing.in(Easing.quad) });
    const arrivalMs = spot ? exitMs + entryMs - FADE_MS : exitMs;
    const startMs = from ? FADE_MS : 0;
    for (const [pose, opacity] of Object.entries(poses)) opacity.set(pose === from?.pose ? fadeTo(0) : 0);
    walking.set(
      withSequence(withTiming(1, { duration: startMs }), withDelay(arrivalMs - startMs, fadeTo(0))),
    );
    if (!spot) return x.set(walkOff);

    const walkIn = withTiming(spot.x, { duration: entryMs, easing: Easing.out(Easing.cubic) });
    poses[spot.pose].set(withDelay(arrivalMs, fadeTo(1)));
    if (!from) x.set(entryEdge);
    x.set(from ? withSequence(walkOff, withTiming(entryEdge, { duration: 0 }), walkIn) : walkIn);
  }, [spot, direction, live, x, walking, point, search, notif]);

  const stageHeight = (width * 9) / 16;
  const figure = { x, stageWidth: width, height: FIGURE_HEIGHT * stageHeight };
  return (
    <View
      aria-hidden
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={styles.stage}
      testID="onboarding-mascot-stage"
    >
      {width > 0 && (
        <View style={{ top: (GROUND - FIGURE_HEIGHT) * stageHeight }}>
          <Walker {...figure} opacity={walking} facing={direction} />
          <Pose {...figure} pose="point" opacity={point} bob={bob} />
          <Pose {...figure} pose="search" opacity={search} bob={bob} />
          <Pose {...figure} pose="notif" opacity={notif} bob={bob} />
        </View>
      )}
    </View>
  );
}

interface Figure {
  x: SharedValue<number>;
  opacity: SharedValue<number>;
  stageWidth: number;
  height: number;
}

/** The frame follows the position, so the legs move exactly as the figure travels. */
function Walker({ x, opacity, stageWidth, height: figureHeight, facing }: Figure & { facing: number }) {
  const height = figureHeight / WALK.feet;
  const width = height * WALK.aspect;
  const place = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: x.get() * stageWidth - width / 2 }, { scaleX: facing }],
  }));
  const frame = useAnimatedStyle(() => {
    const strides = Math.abs(x.get() * stageWidth) / Math.max(WALK.stride * width, 1);
    const index = Math.floor(strides * WALK.frames) % WALK.frames;
    const [column, row] = [index % WALK.columns, Math.floor(index / WALK.columns)];
    return { transform: [{ translateX: -column * width }, { translateY: -row * height }] };
  });
  return (
    <Animated.View style={[styles.figure, { width, height }, place]}>
      <Animated.View style={[{ width: WALK.columns * width, height: WALK.rows * height }, frame]}>
        <CachedImage source={WALK_SHEET} showLoadingPlaceholder={false} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </Animated.View>
  );
}

function Pose({
  x,
  opacity,
  stageWidth,
  height,
  pose,
  bob,
}: Figure & { pose: StagePose; bob: SharedValue<number> }) {
  const width = height * POSES[pose].aspect;
  const place = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: x.get() * stageWidth - width / 2 }, { translateY: -3 * bob.get() }],
  }));
  return (
    <Animated.View style={[styles.figure, { width, height }, place]} testID={`onboarding-mascot-${pose}`}>
      <CachedImage
        source={POSES[pose].image}
        showLoadingPlaceholder={false}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  stage: { position: 'absolute', inset: 0, overflow: 'hidden' },
  figure: { position: 'absolute', overflow: 'hidden' },
});
