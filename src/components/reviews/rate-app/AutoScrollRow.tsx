import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';

import { StarRow } from '../StarRow';
import type { Review } from './sampleReviews';

export const ROW_HEIGHT = 120;
const CARD_WIDTH = 280;
const GAP = 12;

interface Props {
  reviews: readonly Review[];
  offset: number;
  reverse: boolean;
  active: boolean;
}

/** Reviews that slide past without end: one round later the next copy stands where the first did. */
export function AutoScrollRow({ reviews, offset, reverse, active }: Props) {
  const span = reviews.length * (CARD_WIDTH + GAP);
  const [start, end] = reverse ? [offset - span, offset] : [offset, offset - span];
  const position = useSharedValue(start);
  useEffect(() => {
    position.set(start);
    if (active) position.set(withRepeat(withTiming(end, { duration: 45_000, easing: Easing.linear }), -1));
    return () => cancelAnimation(position);
  }, [position, active, start, end]);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() }] }));

  return (
    <View style={styles.row}>
      <Animated.View style={[styles.cards, { width: 3 * span }, sliding]}>
        {[...reviews, ...reviews, ...reviews].map((review, place) => (
          <ReviewCard key={place} review={review} isCopy={place >= reviews.length} />
        ))}
      </Animated.View>
    </View>
  );
}

function ReviewCard({ review: { name, text, rating, avatar }, isCopy }: { review: Review; isCopy: boolean }) {
  return (
    <View aria-hidden={isCopy} style={styles.card}>
      <View style={styles.header}>
        {avatar ? (
          <CachedImage source={avatar} style={styles.avatar} />
        ) : (
          <View style={[styles.avatar, styles.lettered]}>
            <AppText size="sm" style={styles.letter}>
              {name.charAt(0).toUpperCase()}
            </AppText>
          </View>
        )}
        <View>
          <AppText size="sm" style={styles.name}>
            {name}
          </AppText>
          <StarRow sizes={[10, 10, 10, 10, 10]} rating={rating} gap={2} />
        </View>
      </View>
      <AppText size="xs" style={styles.text}>{`“${text}”`}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, overflow: 'hidden' },
  cards: { flexDirection: 'row', gap: GAP, height: 110 },
  card: { width: CARD_WIDTH, gap: 10, padding: 14, borderRadius: 14, backgroundColor: greys.fill },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { width: 32, height: 32, borderRadius: 16 },
  lettered: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e5541a' },
  letter: { fontWeight: '700', color: '#FFFFFF' },
  name: { fontWeight: '600', color: greys.ink },
  text: { lineHeight: 14, color: greys.body },
});
