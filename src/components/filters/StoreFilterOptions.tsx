import { useTranslations } from 'use-intl';

import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useMarketStores } from '@/hooks/useMarketStores';
import { STORE_FILTER_OPTIONS, type StoreFilter } from '@korvanta/utils/deals/storeFilters';

import { ChoiceGrid, type ChoiceProps } from './parts/ChoiceGrid';
import { StoreBadge } from './StoreBadge';

const STORES = STORE_FILTER_OPTIONS.map((value) => ({
  value,
  icon: ({ size }: { size?: number }) => <StoreBadge store={value} size={size} />,
}));

/** The stores of this market that this shopper may see. */
export function StoreFilterOptions({ selectedOption, ...props }: ChoiceProps<StoreFilter>) {
  const t = useTranslations('components.filters.storeFilter');
  const { retailers } = useMarketplaceCapabilities();
  const visibleStores = useMarketStores();
  const onlyStore = retailers.length === 1 ? retailers[0] : undefined;
  const options = STORES.filter(({ value }) =>
    value === 'all' ? retailers.length > 1 : visibleStores.includes(value),
  ).map((store) => ({ ...store, label: t(`values.${store.value}`) }));

  return (
    <ChoiceGrid
      {...props}
      layout="choice"
      iconFillsWell
      label={t('title')}
      options={options}
      selectedOption={selectedOption === 'all' ? (onlyStore ?? 'all') : selectedOption}
    />
  );
}
