import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { DealsError } from '../empty-states/DealsError';
import { KorvantaEmpty } from '../empty-states/KorvantaEmpty';

export const EXAMPLE_SOURCE = { getAnalyticsSource: () => 'design_system' };

/** Gives an example some of the deals that run right now; at least one. */
export function ExampleDeals({ children }: { children: (deals: ProductDeal[]) => ReactNode }) {
  const market = useSelectedMarket();
  const { data, isError, refetch } = useQuery({
    queryKey: ['design-system', market, 'deals'],
    queryFn: async () => {
      const answer = await api.deals.list({ limit: 18 });
      return Array.isArray(answer) ? answer : answer.deals;
    },
  });
  if (!data) return isError ? <DealsError handleRefresh={() => void refetch()} /> : <ActivityIndicator />;
  return data.length > 0 ? children(data) : <KorvantaEmpty />;
}
