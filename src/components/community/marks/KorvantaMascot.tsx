import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { CachedImage } from '@/components/design-system/CachedImage';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { IMAGE_URLS } from '@korvanta/constants';

const POSES = {
  wave: { picture: IMAGE_URLS.communityMascotWave, aspect: 0.6275862068965518 },
  chat: { picture: IMAGE_URLS.communityMascotChat, aspect: 0.6410605030591434 },
  search: { picture: IMAGE_URLS.communityMascotSearch, aspect: 0.5190039318479686 },
};

export type MascotPose = keyof typeof POSES;

interface Props {
  pose?: MascotPose;
  height?: number;
  animated?: boolean;
}

/** The community's mascot, bobbing above its shadow. */
export function KorvantaMascot({ pose = 'wave', height = 120, animated = true }: Props) {
  const isBobbing = !useReducedMotion() && animated;
  const bob = useSharedValue(0);
  const { picture, aspect } = POSES[pose];
  const width = Math.round(height * aspect);

  useEffect(() => {
    if (!isBobbing) return;
    bob.set(withRepeat(withTiming(1, { duration: 1400, easing: Easing.inOut(Easing.sin) }), -1, true));
    return () => bob.set(0);
  }, [isBobbing, bob]);

  const figure = useAnimatedStyle(() => ({
    transform: [{ translateY: -4 * bob.get() }, { rotate: `${-1.5 + 3 * bob.get()}deg` }],
  }));
  const shadow = useAnimatedStyle(() => ({
    opacity: 0.55 - 0.15 * bob.get(),
    transform: [{ scaleX: 1 - 0.12 * bob.get() }],
  }));

  return (
    <View aria-hidden testID="korvanta-mascot" style={{ width, height: height + 8 }}>
      <Animated.View style={[styles.shadow, shadow]} />
      <Animated.View style={figure}>
        <CachedImage
          source={picture}
          contentFit="contain"
          cachePolicy="memory-disk"
          showLoadingPlaceholder={false}
          style={{ width, height }}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  shadow: {
    position: 'absolute',
    bottom: 0,
    left: '15%',
    width: '70%',
    height: 10,
    borderRadius: 5,
    backgroundColor: 'rgba(194, 65, 12, 0.22)',
  },
});
