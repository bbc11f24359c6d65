import { useTranslations } from 'use-intl';

import { FilterPill, type FilterPillProps } from '@/components/design-system/filters/FilterPill';
import {
  ClockIcon,
  PercentIcon,
  TicketSlashIcon,
  TrendingDownIcon,
} from '@/components/design-system/firstIcons';
import { greys } from '@/components/design-system/greys';
import { pillTokens } from '@/components/design-system/surfaceTokens';
import { useFilters } from '@/hooks/useFilters';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useNewPlace } from '@/hooks/useNewPlace';

import { useFilterEvents } from '../useFilterEvents';
import { type SwitchPillRules, switchPillsOf, type SwitchPillType } from './switchPillRules';

export const PILL_ICON = { size: pillTokens.iconSize, color: greys.label };

/** The pills of a filter row that need no sheet. */
export function SwitchPills(rules: Omit<SwitchPillRules, 'locks' | 'marketVerifiesLowPrice'>) {
  const t = useTranslations('components.home.filterButtons');
  const { values, setValues, lockedFilters: locks } = useFilters();
  const marketVerifiesLowPrice = useMarketplaceCapabilities().features.verified_low_price;
  const { reportPill } = useFilterEvents();

  function lookOf(type: SwitchPillType): FilterPillProps {
    switch (type) {
      case 'brand_name_clear':
        return { label: values.brandName, action: 'clear' };
      case 'amazons_choice':
        return { label: t('amazonsChoice'), icon: <TrendingDownIcon {...PILL_ICON} /> };
      case 'end_date_clear':
        return {
          label: t('expiryDate', { value: values.expiredAt }),
          icon: <ClockIcon {...PILL_ICON} />,
          action: 'clear',
        };
      case 'discount_clear':
        return {
          label: t('discount', { value: values.percentageOff }),
          icon: <PercentIcon {...PILL_ICON} />,
          action: 'clear',
        };
      case 'promo_codes_only':
        return { label: t('promoCodesOnly'), icon: <TicketSlashIcon {...PILL_ICON} /> };
      case 'cheapest_in_3_months':
        return { label: t('cheapestIn3Months'), icon: <TrendingDownIcon {...PILL_ICON} /> };
    }
  }

  const pills = switchPillsOf(values, { ...rules, locks, marketVerifiesLowPrice });
  useNewPlace(pills.length);
  return pills.map(({ type, isOn, change }) => (
    <FilterPill
      key={type}
      {...lookOf(type)}
      state={isOn ? 'selected' : 'idle'}
      onPress={() => {
        reportPill(type, !isOn);
        setValues(change);
      }}
    />
  ));
}
