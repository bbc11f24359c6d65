import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Search } from '@/components/design-system/icons';
import { useRecentSearches, useTrendingSearches } from '@/hooks/useSearchDiscovery';

import { SearchDiscoveryContent } from '../suggestions/SearchDiscoveryContent';

/** In the place of the results while there is nothing to search for. */
export function EmptySearch({ onSearch }: { onSearch: (query: string, triggerReason: string) => void }) {
  const t = useTranslations('native.searchScreen');
  const { recentSearches, removeRecentSearch } = useRecentSearches();
  const trendingSearches = useTrendingSearches();
  return (
    <View>
      <View style={styles.note}>
        <Search size={48} color={greys.outline} />
        <AppText accessibilityRole="header" size="lg" style={styles.title}>
          {t('emptySearchTitle')}
        </AppText>
        <AppText size="sm" style={styles.subtitle}>
          {t('emptySearchSubtitle')}
        </AppText>
      </View>
      <SearchDiscoveryContent
        recentSearches={recentSearches}
        onRecentPress={(query) => onSearch(query, 'recent_click')}
        onRemoveRecent={removeRecentSearch}
        trendingSearches={trendingSearches}
        onTrendingPress={(term) => onSearch(term, 'trending_click')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  note: { alignItems: 'center', gap: 8, padding: 28, paddingBottom: 16 },
  title: { fontWeight: '700', textAlign: 'center', color: greys.ink },
  subtitle: { textAlign: 'center', color: greys.muted },
});
