import { StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { formatPriceBound } from '@korvanta/utils/currency';
import { maximumPriceText, priceRangeText } from '@korvanta/utils/deals/priceRangeText';
import {
  PRICE_SLIDER_MAX,
  PRICE_VALUE_MAX,
  priceToSlider,
  sliderToPriceRange,
} from '@korvanta/utils/deals/priceScale';

import { RangeSlider } from './RangeSlider';
import { steppedPrice } from './sliderMapping';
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

  function handleChange(low: number, high: number) {
    if (!disabled) onPriceRangeChange(...sliderToPriceRange(low, high));
  }

  function stepTo(low: number, high: number) {
    if (!disabled && low < high) onPriceRangeChange(low, high);
  }

  return (
    <View style={disabled && styles.dimmed}>
      <Section
        title={showTitle ? t('title') : undefined}
        aside={priceRangeText([minimum, maximum], ' - ', currency, locale, maximumPriceText)}
      >
        <RangeSlider
          min={0}
          max={PRICE_SLIDER_MAX}
          step={1}
          low={priceToSlider(Math.min(minimum, PRICE_VALUE_MAX))}
          high={priceToSlider(maximum)}
          onValueChange={handleChange}
          lowControl={{
            label: `${t('label')}, ${t('min')}`,
            valueText: formatPriceBound(minimum, currency, locale),
            onStep: (way) =>
              stepTo(steppedPrice(minimum, way, PRICE_VALUE_MAX, [-Infinity, maximum]), maximum),
          }}
          highControl={{
            label: `${t('label')}, ${t('max')}`,
            valueText: maximumPriceText(maximum, currency, locale),
            onStep: (way) =>
              stepTo(minimum, steppedPrice(maximum, way, PRICE_VALUE_MAX, [minimum, Infinity])),
          }}
          testID="price-slider"
        />
      </Section>
    </View>
  );
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.5 } });
