import { useLocale, useTranslations } from 'use-intl';

import { useMarketplaceCapabilities, useSelectedMarket } from '@/hooks/useMarketplace';
import { useHomeQuickActionsConfig } from '@/stores/app-config-store';

import { type HomeQuickAction, quickActionsForMarket, resolveHomeQuickActions } from './quickActions';

/** The shortcuts to show under the search row; there may be none. */
export function useHomeQuickActions(): HomeQuickAction[] {
  const t = useTranslations('components.homeQuickActions');
  const locale = useLocale();
  const config = useHomeQuickActionsConfig();
  const market = useSelectedMarket();
  const capabilities = useMarketplaceCapabilities();
  return quickActionsForMarket(resolveHomeQuickActions(config, locale, t), market, capabilities);
}
