import { StyleSheet } from 'react-native';

import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { FiltersProvider } from '@/components/filters/FiltersProvider';
import { useSelectedMarket } from '@/hooks/useMarketplace';

import { PendingSearchResults } from './results/PendingSearchResults';
import { SearchHeader } from './results/SearchHeader';
import { SearchResultsList } from './results/SearchResultsList';
import { readSearchRoute, type SearchRoute } from './results/searchRoute';
import { useSearchQuery } from './results/useSearchQuery';
import { useSearchRouteParams } from './useSearchRouteParams';

const EDGES = ['left', 'right'] as const;

/** The deals of a query, of a brand, or the promo codes of a category. */
export function SearchResultsScreen() {
  const params = useSearchRouteParams();
  const market = useSelectedMarket();
  const { pendingSearch: query = '', pendingFrom: from, category, categoryTitle, triggerReason } = params;
  const intent = { query, from, category, categoryTitle, triggerReason };
  const route = readSearchRoute(params);

  return (
    <SafeAreaView edges={EDGES} style={styles.screen}>
      {query.trim() ? (
        <PendingSearchResults key={JSON.stringify([market, intent])} intent={intent} />
      ) : (
        <FiltersProvider
          key={JSON.stringify(route.ownFilters)}
          defaultValues={{ ...route.ownFilters, searchQuery: route.startFilters.searchQuery }}
          startValues={route.startFilters}
          lockedFilters={route.lockedFilters}
        >
          <SearchResultsScreenContent route={route} />
        </FiltersProvider>
      )}
    </SafeAreaView>
  );
}

function SearchResultsScreenContent({ route }: { route: SearchRoute }) {
  const search = useSearchQuery(route);
  return (
    <>
      <SearchHeader route={route} search={search} />
      <SearchResultsList route={route} search={search} />
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#fff' } });
