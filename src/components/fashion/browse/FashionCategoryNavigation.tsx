import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';
import { TextLink } from '@/components/design-system/TextLink';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { queryClient } from '@/lib/queryClient';

import { fashionChildrenQuery } from '../fashionQueries';

const SKELETON_WIDTHS = [96, 112, 104, 152];

interface Props {
  path: string;
  onOpen: (path: string) => void;
}

/** A pill for each category below a path. */
export function FashionCategoryNavigation({ path, onOpen }: Props) {
  const t = useTranslations('components.fashion');
  const { data, isPending, refetch } = useQuery(fashionChildrenQuery(useSelectedMarket(), path), queryClient);

  if (isPending) {
    return (
      <View
        accessible
        aria-busy
        accessibilityRole="progressbar"
        accessibilityLabel={t('loadingSubcategories')}
        style={[styles.pills, styles.skeleton]}
      >
        {SKELETON_WIDTHS.map((width) => (
          <SkeletonLoader key={width} width={width} height={36} borderRadius={18} />
        ))}
      </View>
    );
  }
  if (!data) {
    return (
      <View style={styles.failure}>
        <AppText size="sm" style={styles.message}>
          {t('subcategoriesFailed')}
        </AppText>
        <TextLink size="sm" onPress={() => void refetch()} style={styles.retry}>
          {t('retrySubcategories')}
        </TextLink>
      </View>
    );
  }
  if (data.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.pills}
      testID="fashion-subcategories"
    >
      {data.map((child) => (
        <FilterPill key={child.path} label={child.name} action="open" onPress={() => onOpen(child.path)} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pills: { gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  skeleton: { flexDirection: 'row', overflow: 'hidden' },
  failure: { alignItems: 'flex-start', paddingHorizontal: 16, paddingBottom: 4 },
  message: { color: greys.muted },
  retry: { paddingVertical: 8 },
});
