import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerSuccessNotification } from '@/lib/platform/haptics';

import { useInert } from '../useInert';
import { CelebrationBackdrop } from './celebration-backdrop';
import { popupTokens } from './popup-tokens';
import { AppModal } from '../AppModal';

const { enter, exit } = popupTokens.celebration.motion;

/** How much later than planned an exit may end before it is finished without its animation. */
const EXIT_GRACE = 250;

export interface CelebrationHandle {
  present: () => void;
  dismiss: () => void;
}

export interface CelebrationOverlayProps {
  ref?: Ref<CelebrationHandle>;
  /** Draws the celebration: `progress` is 0 when hidden and 1 when shown. */
  children: (progress: SharedValue<number>, active: boolean) => ReactNode;
  /** Called once for every dismissal that no later call has overtaken, when the window is gone. */
  onDismissed?: () => void;
  haptics?: boolean;
  dismissOnScrimPress?: boolean;
  testID?: string;
}

/** A full-screen moment above everything else. It stays until it is dismissed. */
export function CelebrationOverlay({
  ref,
  children,
  onDismissed,
  haptics = true,
  dismissOnScrimPress = true,
  testID,
}: CelebrationOverlayProps) {
  const reducedMotion = useReducedMotion();
  const [stage, setStage] = useState<'hidden' | 'shown' | 'leaving'>('hidden');
  const progress = useSharedValue(0);
  const pending = useRef<{ frame?: number; fallback?: ReturnType<typeof setTimeout> }>({});
  /** Moves on with every call, so that whatever an earlier one left running can no longer finish. */
  const generation = useRef(0);
  const dismissed = useRef(onDismissed);
  useEffect(() => {
    dismissed.current = onDismissed;
  });

  function supersede() {
    cancelPending(pending.current);
    generation.current += 1;
    return generation.current;
  }

  function present() {
    supersede();
    progress.set(reducedMotion ? 1 : 0);
    setStage('shown');
    if (!reducedMotion) {
      pending.current.frame = requestAnimationFrame(() =>
        progress.set(withSpring(1, { ...enter, reduceMotion: ReduceMotion.Never })),
      );
    }
    if (haptics) triggerSuccessNotification();
  }

  function finish(dismissal: number) {
    if (dismissal !== generation.current) return;
    supersede();
    setStage('hidden');
    dismissed.current?.();
  }

  function dismiss() {
    const dismissal = supersede();
    if (reducedMotion) {
      progress.set(0);
      finish(dismissal);
      return;
    }
    setStage((current) => (current === 'shown' ? 'leaving' : current));
    progress.set(
      withTiming(0, { ...exit, reduceMotion: ReduceMotion.Never }, () => {
        scheduleOnRN(finish, dismissal);
      }),
    );
    pending.current.fallback = setTimeout(finish, exit.duration + EXIT_GRACE, dismissal);
  }

  useImperativeHandle(ref, () => ({ present, dismiss }));

  useEffect(() => {
    const running = pending.current;
    return () => {
      generation.current += 1;
      cancelPending(running);
    };
  }, []);

  const shown = stage !== 'hidden';
  const leaving = stage === 'leaving';
  const layer = useInert(leaving);
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));

  return (
    <AppModal
      visible={shown}
      presentationStyle="overFullScreen"
      onRequestClose={() => !leaving && dismiss()}
      testID={testID}
    >
      <View ref={layer} style={[styles.layer, { pointerEvents: leaving ? 'none' : 'auto' }]}>
        <CelebrationBackdrop animatedStyle={fade} onPress={dismissOnScrimPress ? dismiss : undefined} />
        {children(progress, shown)}
      </View>
    </AppModal>
  );
}

function cancelPending(pending: { frame?: number; fallback?: ReturnType<typeof setTimeout> }) {
  if (pending.frame !== undefined) cancelAnimationFrame(pending.frame);
  clearTimeout(pending.fallback);
}

const styles = StyleSheet.create({ layer: { flex: 1 } });
