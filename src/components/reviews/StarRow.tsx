import { View } from 'react-native';

import { Star } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';

/** Golden stars standing on one line, the first `rating` of them filled. */
export function StarRow({
  sizes,
  rating = sizes.length,
  gap = 4,
}: {
  sizes: readonly number[];
  rating?: number;
  gap?: number;
}) {
  return (
    <View aria-hidden style={{ flexDirection: 'row', alignItems: 'flex-end', gap }}>
      {sizes.map((size, place) => (
        <Star key={place} size={size} color={tints.amber} fill={place < rating ? tints.amber : 'none'} />
      ))}
    </View>
  );
}
