import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { SilentLoop } from '@/lib/platform/video';

import { type RailPlace, useIsPlaying } from './useIsPlaying';

/** A card's film. Nothing is downloaded before it could be seen. */
export function SeasonalGraphicVideo({ uri, ...place }: RailPlace & { uri: string }) {
  const shouldPlay = useIsPlaying(place);
  const isReduced = useReducedMotion();
  const [wasWanted, setWasWanted] = useState(false);
  if (shouldPlay && !wasWanted) setWasWanted(true);
  return wasWanted && !isReduced ? <SeasonalGraphicVideoPlayer uri={uri} shouldPlay={shouldPlay} /> : null;
}

/** After an error it tries once more, past the cache; after the second the picture below stays. */
function SeasonalGraphicVideoPlayer({ uri, shouldPlay }: { uri: string; shouldPlay: boolean }) {
  const [attempt, setAttempt] = useState(0);
  const [drawnAttempt, setDrawnAttempt] = useState<number>();
  if (attempt > 1) return null;
  return (
    <View
      aria-hidden
      testID="seasonal-graphic-video-reveal"
      style={[styles.layer, { opacity: drawnAttempt === attempt ? 1 : 0 }]}
    >
      <SilentLoop
        key={attempt}
        url={uri}
        isPlaying={shouldPlay}
        isCached={attempt === 0}
        onFirstFrame={() => setDrawnAttempt(attempt)}
        onError={() => setAttempt(attempt + 1)}
        testID="seasonal-graphic-video"
      />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
