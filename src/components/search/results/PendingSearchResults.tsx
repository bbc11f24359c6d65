import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealListItemSkeleton } from '@/components/deal-card/DealListItemSkeleton';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Search } from '@/components/design-system/icons';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAnalytics } from '@/hooks/useAnalytics';
import { resolveSearchIntent, type SearchIntent } from '@/lib/search/searchIntent';

import { HeaderRow, RESULTS_COLUMN } from './SearchHeader';
import { useResultsNavigation } from './useResultsNavigation';

const NOTHING_PENDING = {
  pendingSearch: undefined,
  pendingFrom: undefined,
  category: undefined,
  categoryTitle: undefined,
  triggerReason: undefined,
};

/** Shown while a typed query is being interpreted; then writes the result into the same route. */
export function PendingSearchResults({ intent }: { intent: SearchIntent }) {
  const t = useTranslations('common');
  const { track } = useAnalytics();
  const { whenInFront, setParams } = useResultsNavigation();
  const hasStarted = useRef(false);

  const resolve = useEffectEvent(async () => {
    const { params, brandRedirect } = await resolveSearchIntent(intent);
    whenInFront(() => {
      if (brandRedirect) track('brand_search_redirect', brandRedirect);
      setParams({ ...NOTHING_PENDING, ...params });
    });
  });
  useEffect(() => {
    if (!hasStarted.current) void resolve();
    hasStarted.current = true;
  }, []);

  return (
    <SafeAreaView edges={['top']} testID="search-pending">
      <HeaderRow ink="#000">
        <View style={styles.field}>
          <Search size={20} color={greys.muted} />
          <AppText numberOfLines={1} style={styles.query}>
            {intent.query}
          </AppText>
          <ActivityIndicator accessibilityLabel={t('loading')} color={greys.muted} />
        </View>
      </HeaderRow>
      <View style={RESULTS_COLUMN}>
        <DealListItemSkeleton />
        <DealListItemSkeleton />
        <DealListItemSkeleton />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: greys.fill,
  },
  query: { flex: 1, color: greys.ink },
});
