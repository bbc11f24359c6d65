import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { MASCOT_SCENE_HOLD_MS, MASCOT_SPOTS } from './mascotWalk';
import type { OnboardingMedia } from './onboardingMedia';
import type { TutorialBottomSheetIndex } from '../refreshed/tutorialSlides';
import { OnboardingVideo } from '../shared/OnboardingVideo';

const TRAVEL = 0.55;
const FADE = { duration: 260 };

interface Props {
  media: OnboardingMedia;
  slideId: TutorialBottomSheetIndex;
  /** 1 forward, -1 back. */
  direction: number;
  /** The sheet is open, the app in front, and motion welcome. */
  live: boolean;
}

/** The frame of a slide's picture: the old one slides out, then the new one in. */
export function OnboardingHero({ media, slideId, direction, live }: Props) {
  const [shown, setShown] = useState(media);
  if (!live && shown !== media) setShown(media);
  const frame = useRef({ width: 0, settledSlide: slideId, hasEntered: false, isExiting: false });
  const opacity = useSharedValue(0);
  const offset = useSharedValue(0);

  useEffect(() => {
    const { width, settledSlide, hasEntered, isExiting } = frame.current;
    const travel = direction * TRAVEL * width;
    let isCurrent = true;

    if (shown !== media) {
      frame.current.isExiting = true;
      const hold = MASCOT_SPOTS[settledSlide] ? MASCOT_SCENE_HOLD_MS : 0;
      const swap = () => isCurrent && setShown(media);
      offset.set(withDelay(hold, withTiming(-travel, { ...FADE, easing: Easing.in(Easing.quad) })));
      opacity.set(
        withDelay(
          hold,
          withTiming(0, FADE, (isFinished) => {
            if (isFinished) scheduleOnRN(swap);
          }),
        ),
      );
    } else {
      const isThere = !live || (hasEntered && !isExiting && settledSlide === slideId);
      frame.current = { width, settledSlide: slideId, hasEntered: true, isExiting: false };
      // The first picture only fades in.
      offset.set(hasEntered && !isThere ? travel : 0);
      opacity.set(isThere ? 1 : withTiming(1, FADE));
      if (!isThere) offset.set(withTiming(0, { duration: 360, easing: Easing.out(Easing.cubic) }));
    }
    return () => {
      isCurrent = false;
      cancelAnimation(opacity);
      cancelAnimation(offset);
    };
  }, [media, shown, slideId, direction, live, opacity, offset]);

  const motion = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: offset.get() }],
  }));

  return (
    <View
      aria-hidden
      onLayout={(event) => void (frame.current.width = event.nativeEvent.layout.width)}
      style={styles.frame}
      testID="onboarding-hero"
    >
      <Animated.View style={[StyleSheet.absoluteFill, motion]} testID="onboarding-hero-transition">
        {'video' in shown ? (
          <OnboardingVideo key={shown.video} {...shown} live={live} />
        ) : (
          <shown.Hero active={live} />
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 16 / 9, overflow: 'hidden', backgroundColor: '#FFFFFF' },
});
