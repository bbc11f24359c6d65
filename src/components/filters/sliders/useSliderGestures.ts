import { useEffect, useReducer } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useStableHandler } from '@/hooks/useStableHandler';

import {
  calcPos,
  nearerThumb,
  placeOfThumb,
  posToValue,
  type SliderScale,
  type Thumb,
  THUMB_SIZE,
} from './sliderMapping';

export interface SliderValues extends SliderScale {
  /** Without it there is one thumb, and the fill begins at the left end. */
  low?: number;
  high: number;
  /** Once for each drag or tap, when it has ended. */
  onValueChange: (low: number, high: number) => void;
}

const GLIDE = { duration: 90 };
const REACH = 20;

/** Moves the thumbs on the UI thread. Between two touches they stand at the caller's values. */
export function useSliderGestures({ min, max, step, low, high, onValueChange }: SliderValues) {
  const scale = { min, max, step };
  const isRange = low !== undefined;
  const width = useSharedValue(0);
  const lowPlace = useSharedValue(0);
  const highPlace = useSharedValue(0);
  const held = useSharedValue<Thumb | null>(null);
  // A touch that changes no value must still send its thumb back.
  const [touches, countTouch] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    const length = width.get();
    if (length === 0) return;
    lowPlace.set(withTiming(calcPos(low ?? min, { min, max, step }, length), GLIDE));
    highPlace.set(withTiming(calcPos(high, { min, max, step }, length), GLIDE));
  }, [low, high, min, max, step, touches, width, lowPlace, highPlace]);

  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const length = Math.max(nativeEvent.layout.width - THUMB_SIZE, 0);
    width.set(length);
    lowPlace.set(calcPos(low ?? min, scale, length));
    highPlace.set(calcPos(high, scale, length));
  }

  const report = useStableHandler((lowValue: number, highValue: number) => {
    countTouch();
    onValueChange(lowValue, highValue);
  });

  /** Moves the thumb that is held, or else the nearer one, and returns it. */
  const moveTo = (x: number) => {
    'worklet';
    const places = { low: isRange ? lowPlace.get() : undefined, high: highPlace.get() };
    const thumb = held.get() ?? nearerThumb(x, places, width.get());
    (thumb === 'low' ? lowPlace : highPlace).set(placeOfThumb(thumb, x, places, width.get()));
    return thumb;
  };
  const commit = () => {
    'worklet';
    const length = width.get();
    if (length === 0) return;
    scheduleOnRN(
      report,
      posToValue(lowPlace.get(), scale, length),
      posToValue(highPlace.get(), scale, length),
    );
  };

  const drag = Gesture.Pan()
    .activeOffsetX([-6, 6])
    .failOffsetY([-12, 12])
    .hitSlop(REACH)
    .onStart(({ x }) => {
      'worklet';
      held.set(moveTo(x));
    })
    .onUpdate(({ x }) => {
      'worklet';
      moveTo(x);
    })
    .onEnd(commit)
    .onFinalize(() => {
      'worklet';
      held.set(null);
    });
  const tap = Gesture.Tap()
    .maxDuration(300)
    .maxDistance(12)
    .hitSlop(REACH)
    .onEnd(({ x }, isTap) => {
      'worklet';
      if (!isTap) return;
      moveTo(x);
      commit();
    });

  return { gesture: Gesture.Race(drag, tap), onLayout, width, lowPlace, highPlace, held };
}
