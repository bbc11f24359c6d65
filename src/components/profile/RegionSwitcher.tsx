import { router } from 'expo-router';
import { useTranslations } from 'use-intl';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { PUBLIC_MARKET_SELECTION_ENABLED } from '@korvanta/marketplace';

import { SettingsListItem } from './SettingsListItem';

/** The row that names the market and leads to the others. */
export function RegionSwitcher() {
  const t = useTranslations('components.marketplace.regionSwitcher');
  const market = useSelectedMarket();
  if (!PUBLIC_MARKET_SELECTION_ENABLED) return null;
  return (
    <SettingsListItem
      icon="globe-outline"
      label={t('label')}
      value={t(`regions.${market}`)}
      onPress={() => router.navigate('/region')}
    />
  );
}
