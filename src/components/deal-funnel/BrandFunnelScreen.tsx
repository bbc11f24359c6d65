import { useLocalSearchParams } from 'expo-router';

import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { useFilters } from '@/hooks/useFilters';
import { buildBackendParamsFromFilters } from '@korvanta/utils/deals/dealListQuery';

import { DealFunnelScreenContent } from './DealFunnelScreenContent';
import { readFunnelRoute } from './page/funnelRoute';

const BRAND_LOCK = { brandName: true };

/** The deal page for all deals of one brand, with filters of its own. */
export function BrandFunnelScreen() {
  const { brandName = '' } = readFunnelRoute(useLocalSearchParams());
  return (
    <ScreenFilters urlParams={{ brandName }} lockedFilters={brandName.trim() ? BRAND_LOCK : undefined}>
      <FilteredBrandFunnel />
    </ScreenFilters>
  );
}

function FilteredBrandFunnel() {
  const { values } = useFilters();
  return <DealFunnelScreenContent brandFilterQuery={buildBackendParamsFromFilters(values).toString()} />;
}
