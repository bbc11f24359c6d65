import { StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { formatPriceBound } from '@korvanta/utils/currency';
import {
  PRICE_SLIDER_MAX,
  PRICE_VALUE_MAX,
  priceToSlider,
  sliderToPrice,
} from '@korvanta/utils/deals/priceScale';

import { RangeSlider } from './RangeSlider';
import { steppedPrice, type Way } from './sliderMapping';
import { Section } from '../parts/Section';

interface PriceRangeProps {
  minPrice: number;
  maxPrice: number;
  onPriceRangeChange: (minimum: number, maximum: number) => void;
  disabled?: boolean;
  showTitle?: boolean;
}

/** The scale is the same in every market; the currency only shapes the text. */
export function PriceRange({
  minPrice,
  maxPrice,
  onPriceRangeChange,
  disabled,
  showTitle = true,
}: PriceRangeProps) {
  const t = useTranslations('components.filters.priceRange');
  const locale = useLocale();
  const { currency } = useMarketplaceCapabilities();
  const minimum = minPrice || 0;
  const maximum = maxPrice < PRICE_VALUE_MAX ? maxPrice : PRICE_VALUE_MAX;
  const from = formatPriceBound(minimum, currency, locale);
  const isOpenEnded = maximum === PRICE_VALUE_MAX;
  const to = formatPriceBound(maximum, currency, locale) + (isOpenEnded ? '+' : '');
  const range = isOpenEnded && minimum >= maximum ? `${from}+` : `${from} - ${to}`;

  function handleChange(low: number, high: number) {
    if (!disabled) onPriceRangeChange(sliderToPrice(low), sliderToPrice(high));
  }

  const stepped = (price: number, way: Way) => steppedPrice(price, way, PRICE_VALUE_MAX);

  function stepTo(low: number, high: number) {
    if (!disabled && low < high) onPriceRangeChange(low, high);
  }

  return (
    <View style={disabled && styles.dimmed}>
      <Section title={showTitle ? t('title') : undefined} aside={range}>
        <RangeSlider
          min={0}
          max={PRICE_SLIDER_MAX}
          step={1}
          low={priceToSlider(Math.min(minimum, PRICE_VALUE_MAX))}
          high={priceToSlider(maximum)}
          onValueChange={handleChange}
          lowControl={{
            label: `${t('label')}, ${t('min')}`,
            valueText: from,
            onStep: (way) => stepTo(stepped(minimum, way), maximum),
          }}
          highControl={{
            label: `${t('label')}, ${t('max')}`,
            valueText: to,
            onStep: (way) => stepTo(minimum, stepped(maximum, way)),
          }}
          testID="price-slider"
        />
      </Section>
    </View>
  );
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.5 } });
