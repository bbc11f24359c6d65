import { ScrollView, StyleSheet, View } from 'react-native';

import { greys } from '@/components/design-system/greys';
import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';
import { isBlogDealExpired, isBlogDealUpcoming } from '@korvanta/blog/dates';

import { articleStyles } from './articleStyles';

const bars = (height: number, shares: number[]) =>
  shares.map((share, index) => <SkeletonLoader key={index} width={`${share}%`} height={height} />);

export function BlogDetailSkeleton({
  dealEndDate,
  dealLiveDate,
}: {
  dealEndDate?: string;
  dealLiveDate?: string;
}) {
  const hasBanner = isBlogDealExpired(dealEndDate) || isBlogDealUpcoming(dealLiveDate);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={articleStyles.column}>
      <View style={articleStyles.cover} />
      {hasBanner && (
        <View style={[articleStyles.banner, styles.banner]}>
          <SkeletonLoader width="70%" height={16} borderRadius={6} />
        </View>
      )}
      <View style={[articleStyles.titleCard, hasBanner && articleStyles.underBanner]}>
        {bars(26, [92, 68])}
        {bars(14, [100, 96, 78])}
        <View style={articleStyles.byline}>
          <View style={articleStyles.author}>
            <SkeletonLoader width={40} height={40} borderRadius={20} />
            <View style={styles.name}>
              <SkeletonLoader width={48} height={10} />
              <SkeletonLoader width={88} height={14} />
            </View>
          </View>
          <SkeletonLoader width={96} height={22} />
        </View>
      </View>
      <View style={[articleStyles.bodyCard, styles.body]}>
        {bars(14, [100, 100, 88, 100, 94, 62])}
        <View style={styles.picture} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: '#D6D3D1' },
  name: { gap: 6 },
  body: { gap: 12 },
  picture: { aspectRatio: 16 / 9, borderRadius: 12, backgroundColor: greys.line },
});
