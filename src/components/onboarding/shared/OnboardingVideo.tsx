import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { CachedImage } from '@/components/design-system/CachedImage';
import { SilentLoop } from '@/lib/platform/video';

export interface Film {
  video: string | number;
  /** Its first frame. */
  poster: number;
}

/** A film over its poster, filling a box of its own proportions. Whenever it does not play, the poster stays. */
export function OnboardingVideo({ video, poster, live }: Film & { live: boolean }) {
  // The second try bypasses the cache; there is no third.
  const [failures, setFailures] = useState(0);
  return (
    <>
      <CachedImage
        source={poster}
        showLoadingPlaceholder={false}
        style={StyleSheet.absoluteFill}
        testID="onboarding-hero-poster"
      />
      {live && failures < 2 && (
        <Player
          key={failures}
          video={video}
          isCached={failures === 0}
          onError={() => setFailures(failures + 1)}
        />
      )}
    </>
  );
}

function Player({ video, ...props }: Pick<Film, 'video'> & { isCached: boolean; onError: () => void }) {
  const opacity = useSharedValue(0);
  const reveal = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, reveal]} testID="onboarding-video-reveal">
      <SilentLoop
        {...props}
        url={video}
        isPlaying
        onFirstFrame={() => opacity.set(withTiming(1, { duration: 160 }))}
        testID="onboarding-hero-video"
      />
    </Animated.View>
  );
}
