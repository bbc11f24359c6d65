import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';

import { cardStyles } from './cardParts';

export const BlogCardSkeleton = memo(function BlogCardSkeleton() {
  return (
    <View style={[cardStyles.card, styles.card]}>
      <View style={cardStyles.cover} />
      <View style={cardStyles.copy}>
        <SkeletonLoader width="92%" height={18} />
        <SkeletonLoader width="68%" height={18} />
        <SkeletonLoader width={110} height={18} borderRadius={9} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ card: { marginBottom: 14 } });
