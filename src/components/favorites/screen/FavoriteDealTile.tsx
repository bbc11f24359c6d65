import { memo, useEffect } from 'react';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ProductCard } from '@/components/deal-card/ProductCard';
import type { ProductCardPresetLayout } from '@/components/deal-card/productCardPresets';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStableHandler } from '@/hooks/useStableHandler';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const EXIT_EASING = Easing.bezier(0.32, 0, 0.24, 1);
const LIFT = [0, 0.18, 1];

const getSource = () => 'favorites';

interface FavoriteDealTileProps {
  deal: ProductDeal;
  width: number;
  layout: ProductCardPresetLayout;
  removing: boolean;
  tiltDirection: 1 | -1;
  onExited: (deal: ProductDeal) => void;
}

/** A liked deal's card. When it leaves, it lifts a little, then drops away. */
export const FavoriteDealTile = memo(function FavoriteDealTile({
  deal,
  width,
  layout,
  removing,
  tiltDirection,
  onExited,
}: FavoriteDealTileProps) {
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  const reportExit = useStableHandler(() => onExited(deal));

  useEffect(() => {
    if (!removing) return progress.set(0);
    const timing = {
      duration: reducedMotion ? 140 : 340,
      easing: EXIT_EASING,
      reduceMotion: ReduceMotion.Never,
    };
    progress.set(
      withTiming(1, timing, (isFinished) => {
        if (isFinished) scheduleOnRN(reportExit);
      }),
    );
  }, [removing, reducedMotion, progress, reportExit]);

  const exitStyle = useAnimatedStyle(() => {
    const time = progress.get();
    const motion = reducedMotion ? 0 : time;
    return {
      opacity: reducedMotion ? 1 - time : interpolate(time, [0, 0.35, 1], [1, 0.9, 0]),
      transform: [
        { translateY: interpolate(motion, LIFT, [0, -4, 16]) },
        { scale: interpolate(motion, LIFT, [1, 1.035, 0.84]) },
        { rotate: `${interpolate(motion, LIFT, [0, -1, 4]) * tiltDirection}deg` },
      ],
    };
  });

  return (
    <Animated.View
      style={[{ width, height: layout.height, pointerEvents: removing ? 'none' : 'auto' }, exitStyle]}
      testID="favorite-deal-tile"
    >
      <ProductCard
        preset="saved-carousel"
        deal={deal}
        width={width}
        layout={layout}
        getAnalyticsSource={getSource}
      />
    </Animated.View>
  );
});
