import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import {
  clamp,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { CELEBRATION_HERO_SIZE } from '@/components/design-system/popup/celebration-hero';
import { popupTokens } from '@/components/design-system/popup/popup-tokens';

/** Where a tile's medallion lies in the window. */
export interface BadgeHeroOrigin {
  x: number;
  y: number;
  size: number;
}

type Point = { x: number; y: number };

const { enter, exit } = popupTokens.celebration.motion;
const DISMISS_DISTANCE = 120;
const MAX_TILT = 14;
const POINTS_PER_DEGREE = 6;
const UNTILT = { damping: 12, stiffness: 180, mass: 1 };

/** The flight of a medallion out of its tile and back, and the two drags that move it meanwhile. */
export function useHeroMotion(origin: BadgeHeroOrigin, heroScale: number, onClose: () => void) {
  const { width, height } = useWindowDimensions();
  const [center, setCenter] = useState<Point>();
  const open = useSharedValue(0);
  const dragY = useSharedValue(0);
  const tiltX = useSharedValue(0);
  const tiltY = useSharedValue(0);

  const isPlaced = center !== undefined;
  useEffect(() => {
    if (isPlaced) open.set(withSpring(1, enter));
  }, [isPlaced, open]);

  function close() {
    open.set(
      withTiming(0, { ...exit, reduceMotion: ReduceMotion.Never }, (finished) => {
        if (finished) scheduleOnRN(onClose);
      }),
    );
  }

  const dismissDrag = Gesture.Pan()
    .activeOffsetY(18)
    .onUpdate(({ translationY }) => {
      dragY.set(Math.max(0, translationY));
    })
    .onEnd(() => {
      if (dragY.get() > DISMISS_DISTANCE) scheduleOnRN(close);
      else dragY.set(withSpring(0, { damping: 16, stiffness: 200, mass: 1 }));
    });

  const tiltDrag = Gesture.Pan()
    .onUpdate(({ translationX, translationY }) => {
      tiltY.set(clamp(translationX / POINTS_PER_DEGREE, -MAX_TILT, MAX_TILT));
      tiltX.set(clamp(-translationY / POINTS_PER_DEGREE, -MAX_TILT, MAX_TILT));
    })
    .onEnd(() => {
      tiltX.set(withSpring(0, UNTILT));
      tiltY.set(withSpring(0, UNTILT));
    });

  const originScale = origin.size > 0 ? origin.size / CELEBRATION_HERO_SIZE : 0.5;
  const originDX = origin.x + origin.size / 2 - (center?.x ?? width / 2);
  const originDY = origin.y + origin.size / 2 - (center?.y ?? height / 2);

  const backdropStyle = useAnimatedStyle(() => ({
    opacity: open.get() * (1 - dragY.get() / (0.8 * height)),
  }));
  const heroStyle = useAnimatedStyle(() => ({
    opacity: isPlaced ? 1 : 0,
    transform: [
      { perspective: 700 },
      { translateX: originDX * (1 - open.get()) },
      { translateY: originDY * (1 - open.get()) + dragY.get() * open.get() },
      { scale: originScale + (heroScale - originScale) * open.get() },
      { rotateX: `${tiltX.get()}deg` },
      { rotateY: `${tiltY.get()}deg` },
    ],
  }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: open.get(),
    transform: [{ translateY: (1 - open.get()) * 28 + dragY.get() }],
  }));

  const placeHero = (next: Point) =>
    setCenter((known) => (known?.x === next.x && known.y === next.y ? known : next));
  return { close, placeHero, dismissDrag, tiltDrag, backdropStyle, heroStyle, contentStyle };
}
