import { useEffect } from 'react';
import type { GestureResponderEvent } from 'react-native';
import {
  clamp,
  Easing,
  ReduceMotion,
  useFrameCallback,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { triggerLightImpact } from '@/lib/platform/haptics';
import { useTiltSensor } from '@/lib/platform/useTiltSensor';

import { TICKET_HEIGHT } from './ticketOutline';

/** The tilt, in radians, that gives the full effect. */
const GYRO_ROLL_RANGE = 0.32;
const GYRO_PITCH_RANGE = 0.28;
/** Shares of the gap that are closed in each frame. */
const GYRO_SMOOTH = 0.16;
const GYRO_PITCH_RECENTER = 0.004;
export const MAX_TILT_DEG = 7;

/** A press is answered also where less motion is asked for. */
const KEPT = ReduceMotion.Never;
const PRESS_SPRING = { damping: 16, stiffness: 260, mass: 0.6, reduceMotion: KEPT };
const RELEASE_SPRING = { damping: 14, stiffness: 170, mass: 0.7, reduceMotion: KEPT };

const thereAndBack = (pose: number) =>
  withSequence(KEPT, withSpring(pose, PRESS_SPRING), withDelay(140, withSpring(0, RELEASE_SPRING), KEPT));

/** How the phone is turned, smoothed: 1 and -1 give the full effect. */
function usePhoneTilt(isWelcome: boolean) {
  const { isAvailable, attitude } = useTiltSensor();
  const roll = useSharedValue(0);
  const pitch = useSharedValue(0);
  const neutralPitch = useSharedValue<number | null>(null);

  const frames = useFrameCallback(() => {
    const held = attitude.get();
    const neutral = neutralPitch.get() ?? held.pitch;
    neutralPitch.set(neutral + (held.pitch - neutral) * GYRO_PITCH_RECENTER);
    roll.set(roll.get() + (held.roll / GYRO_ROLL_RANGE - roll.get()) * GYRO_SMOOTH);
    pitch.set(pitch.get() + ((held.pitch - neutral) / GYRO_PITCH_RANGE - pitch.get()) * GYRO_SMOOTH);
  }, false);

  useEffect(
    () => logger.log({ context: LOG_CONTEXTS.UI }, `GoldenTicket gyro available: ${isAvailable}`),
    [isAvailable],
  );
  useEffect(() => {
    if (!isAvailable || !isWelcome) return;
    frames.setActive(true);
    return () => {
      frames.setActive(false);
      roll.set(0);
      pitch.set(0);
    };
  }, [isAvailable, isWelcome, frames, roll, pitch]);

  return { roll, pitch };
}

export type TicketPose = ReturnType<typeof useTicketMotion>['pose'];

/** What the phone and the finger do to the ticket. */
export function useTicketMotion(width: number) {
  const reducedMotion = useReducedMotion();
  const { roll, pitch } = usePhoneTilt(!reducedMotion);
  const pressDepth = useSharedValue(0);
  const tiltX = useSharedValue(0);
  const tiltY = useSharedValue(0);
  const tapShine = useSharedValue(1);

  function followFinger({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) {
    // A press by key has no position.
    if (reducedMotion || !Number.isFinite(locationX + locationY)) return;
    tiltY.set(withSpring(clamp((2 * locationX) / width - 1, -1, 1) * MAX_TILT_DEG, PRESS_SPRING));
    tiltX.set(withSpring(clamp(1 - (2 * locationY) / TICKET_HEIGHT, -1, 1) * MAX_TILT_DEG, PRESS_SPRING));
  }

  function flash() {
    triggerLightImpact();
    if (reducedMotion) return;
    tapShine.set(0);
    tapShine.set(withTiming(1, { duration: 650, easing: Easing.out(Easing.quad) }));
  }

  const touch = {
    onTouchMove: followFinger,
    onPressIn(event: GestureResponderEvent) {
      followFinger(event);
      pressDepth.set(withSpring(1, PRESS_SPRING));
      flash();
    },
    onPressOut() {
      for (const value of [pressDepth, tiltX, tiltY]) value.set(withSpring(0, RELEASE_SPRING));
    },
  };

  function playPressAnimation() {
    pressDepth.set(thereAndBack(1));
    tiltX.set(thereAndBack(-2.5));
    flash();
  }

  return { pose: { roll, pitch, pressDepth, tiltX, tiltY, tapShine }, touch, playPressAnimation };
}
