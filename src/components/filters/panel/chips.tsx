import type { ComponentType, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { filterColors, raisedFilterTokens } from '@/components/design-system/filter-tokens';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import {
  Award,
  BadgePercent,
  RefreshCw,
  TagIcon,
  TicketSlashIcon,
  TrendingDownIcon,
  ZapIcon,
} from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import { isOfferOn } from './panelActions';
import { Section } from '../parts/Section';

interface FilterChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  disabled?: boolean;
  icon?: ComponentType<{ size: number; color: string }>;
  /** Of the icon, while the chip is selected. */
  accentColor?: string;
}

function FilterChip({
  selected,
  icon: Icon,
  accentColor = filterColors.activeText,
  ...pill
}: FilterChipProps) {
  const color = selected ? accentColor : filterColors.idleText;
  return (
    <FilterPill
      {...pill}
      raised
      state={selected ? 'selected' : 'idle'}
      icon={Icon && <Icon size={raisedFilterTokens.iconSize} color={color} />}
    />
  );
}

export function Chips({ children }: PropsWithChildren) {
  return <View style={styles.chips}>{children}</View>;
}

const OFFERS = [
  { flag: 'hasCoupon', text: 'coupon', accentColor: '#16A34A', icon: TagIcon },
  { flag: 'hasPromoCode', text: 'promoCode', accentColor: '#7C3AED', icon: TicketSlashIcon },
  { flag: 'hasLightningDeal', text: 'lightningDeal', accentColor: '#EAB308', icon: ZapIcon },
  { flag: 'hasPriceDrop', text: 'priceDrop', accentColor: tints.brightRed, icon: BadgePercent },
  { flag: 'hasSubscribeAndSave', text: 'subscribeAndSave', accentColor: '#9333EA', icon: RefreshCw },
] as const;

interface SpecialOffersProps {
  offers: FilterState['specialOffers'];
  onOfferToggle: (flag: string) => void;
  /** Subscriptions stay the shopper's choice even then. */
  disabled?: boolean;
}

export function SpecialOffers({ offers, onOfferToggle, disabled }: SpecialOffersProps) {
  const t = useTranslations('components.filters.specialOffers');
  return (
    <Section title={t('title')}>
      <Chips>
        {OFFERS.map(({ flag, text, ...look }) => (
          <FilterChip
            key={flag}
            {...look}
            label={t(`offers.${text}`)}
            selected={isOfferOn(offers, flag)}
            disabled={disabled && flag !== 'hasSubscribeAndSave'}
            onPress={() => onOfferToggle(flag)}
          />
        ))}
      </Chips>
    </Section>
  );
}

interface SwitchChipProps {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

export function ProductBadgeFilter({ isOn, onChange }: SwitchChipProps) {
  const t = useTranslations('components.filters.productBadgeFilter');
  return (
    <FilterChip
      label={t('amazonChoice.label')}
      icon={Award}
      accentColor="#FF9900"
      selected={isOn}
      onPress={() => onChange(!isOn)}
    />
  );
}

export function LowestPriceFilter({ isOn, onChange }: SwitchChipProps) {
  const t = useTranslations('components.filters.lowestPriceFilter');
  if (!useMarketplaceCapabilities().features.verified_low_price) return null;
  return (
    <FilterChip
      label={t('lowestPrice3Months.label')}
      icon={TrendingDownIcon}
      accentColor="#059669"
      selected={isOn}
      onPress={() => onChange(!isOn)}
    />
  );
}

const HOURS = [1, 3, 6, 12];

interface ExpiryDateFilterProps {
  expiredAt: number;
  onExpiredAtChange: (hours: number) => void;
  /** The limit can be exchanged for another, but not lifted. */
  disabled?: boolean;
}

export function ExpiryDateFilter({ expiredAt, onExpiredAtChange, disabled }: ExpiryDateFilterProps) {
  return (
    <Chips>
      {HOURS.map((hours) => (
        <FilterChip
          key={hours}
          label={`${hours}h`}
          selected={hours === expiredAt}
          disabled={disabled && hours === expiredAt}
          onPress={() => onExpiredAtChange(hours === expiredAt ? 0 : hours)}
        />
      ))}
    </Chips>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 7 } });
