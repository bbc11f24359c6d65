import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { pushOnce } from '@/lib/navigation/moves';

import { FavoritesEmptyState } from '../FavoritesEmptyState';
import type { HeaderScrollProps } from '../FavoritesScreenHeader';
import { FavoritesSectionLabel } from '../FavoritesSectionLabel';
import { FOLLOWED_BRAND_CARD_WIDTH, FollowedBrandCard } from './FollowedBrandCard';
import { END_ROOM, Removable, REMOVE_ROOM } from './Removable';
import type { FollowedBrandEntry } from './useFollowedBrands';

interface BrandsTabProps {
  entries: readonly FollowedBrandEntry[];
  scrollProps: HeaderScrollProps;
}

export function BrandsTab({ entries, scrollProps }: BrandsTabProps) {
  const t = useTranslations('components.pages.favorites');
  if (entries.length === 0) {
    return (
      <FavoritesEmptyState
        variant="brands"
        title={t('emptyBrandsTitle')}
        body={t('emptyBrandsBody')}
        ctaLabel={t('emptyBrandsCta')}
        onCtaPress={() => pushOnce('/brands')}
      />
    );
  }
  return (
    <Animated.ScrollView {...scrollProps} contentContainerStyle={styles.content}>
      <FavoritesSectionLabel title={t('followedBrands')} count={entries.length} />
      <View style={styles.grid}>
        {entries.map(({ item, brand, fallbackImage }) => (
          <Removable key={item.slug} item={item} name={brand.brand_name} style={styles.card}>
            <FollowedBrandCard brand={brand} fallbackImageUrl={fallbackImage} />
          </Removable>
        ))}
      </View>
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: END_ROOM },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 12, paddingHorizontal: 16 },
  card: { width: FOLLOWED_BRAND_CARD_WIDTH + REMOVE_ROOM, marginRight: -REMOVE_ROOM },
});
