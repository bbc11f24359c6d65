import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  measure,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { centerWeight, loopDistance } from '@/components/collections/loopPlacement';
import { useLoopPhase } from '@/components/collections/useLoopPhase';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { Trophy } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { useMayMove } from '@/hooks/useMayMove';
import { ambientScrollY } from '@/stores/home-ambient-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCarouselImageUrl } from '@korvanta/utils/deals/retailerImages';

const SLOTS = 5;
const GAP = 8;
const SIZING = { layoutWidth: 92, dpr: 2, context: 'native-top-deals-view-all' };

/** Five, with pictures repeated where there are fewer; or none. */
function previewSlots(deals: readonly ProductDeal[]) {
  const sources = [...new Set(deals.flatMap((deal) => deal.image || deal.image_ids?.[0] || []))];
  return Array.from({ length: sources.length > 0 ? SLOTS : 0 }, (_, slot) => {
    const place = slot % sources.length;
    return { rank: place + 1, uri: resolveCarouselImageUrl(sources[place], SIZING) };
  });
}

interface Props {
  deals: readonly ProductDeal[];
  cardWidth: number;
  cardHeight: number;
  railVisible: boolean;
}

/** The pictures of the top deals, gliding by while they can be seen. */
export function TopDealsPreview({ deals, cardWidth, cardHeight, railVisible }: Props) {
  const strip = useAnimatedRef<Animated.View>();
  const windowHeight = useWindowDimensions().height;
  const isWatched = useMayMove() && railVisible;
  const [isOnScreen, setIsOnScreen] = useState(false);
  useAnimatedReaction(
    () => {
      // Read so that each scroll of the feed measures anew.
      ambientScrollY.get();
      const box = isWatched ? measure(strip) : null;
      return !!box && box.pageY + box.height > 0 && box.pageY < windowHeight;
    },
    (now, before) => {
      if (now !== before) scheduleOnRN(setIsOnScreen, now);
    },
  );

  const slots = previewSlots(deals);
  const phase = useLoopPhase(1, slots.length, isWatched && isOnScreen);
  const size = Math.min(62, Math.floor((cardWidth - 28 - 2 * GAP) / 3));
  return (
    <Animated.View
      ref={strip}
      aria-hidden
      collapsable={false}
      style={[styles.strip, { top: 0.17 * cardHeight, height: size }]}
    >
      {slots.map((slot, index) => (
        <TopDealPreviewTile key={index} {...slot} index={index} phase={phase} size={size} />
      ))}
      {slots.length === 0 && (
        <View style={[styles.tile, styles.centred, { width: size, height: size }]}>
          <Trophy size={size / 2} color={tints.buttonOrange} />
        </View>
      )}
    </Animated.View>
  );
}

interface TileProps {
  rank: number;
  uri: string;
  index: number;
  phase: SharedValue<number>;
  size: number;
}

function TopDealPreviewTile({ rank, uri, index, phase, size }: TileProps) {
  const gliding = useAnimatedStyle(() => {
    const distance = loopDistance(index, phase.get(), SLOTS);
    const weight = centerWeight(distance);
    return {
      zIndex: Math.round(100 * weight),
      transform: [{ translateX: distance * (size + GAP) }, { scale: 0.9 + 0.1 * weight }],
    };
  });
  return (
    <Animated.View
      testID={`top-deals-preview-tile-${index + 1}`}
      style={[styles.tile, { width: size, height: size }, gliding]}
    >
      <CachedImage
        source={uri}
        contentFit="contain"
        showLoadingPlaceholder={false}
        accessible={false}
        style={styles.picture}
      />
      <AppText size={9} style={[styles.rank, rank === 1 && { backgroundColor: tints.buttonOrange }]}>
        {rank}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  tile: {
    position: 'absolute',
    padding: 4,
    borderRadius: 12,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: greys.line,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  centred: { alignItems: 'center', justifyContent: 'center' },
  picture: { flex: 1 },
  rank: {
    position: 'absolute',
    top: 2,
    left: 2,
    paddingHorizontal: 4,
    borderRadius: 7,
    backgroundColor: greys.ink,
    color: '#fff',
    fontWeight: '700',
  },
});
