import { useTranslations } from 'use-intl';

import { RangeSlider } from './RangeSlider';
import { Section } from '../parts/Section';

interface DiscountSliderProps {
  /** The least discount, in percent. */
  discount: number;
  onDiscountChange: (discount: number) => void;
}

export function DiscountSlider({ discount, onDiscountChange }: DiscountSliderProps) {
  const t = useTranslations('components.filters.discountSlider');
  return (
    <Section title={t('label')} aside={`${discount}%`}>
      <RangeSlider
        min={0}
        max={80}
        step={5}
        high={discount}
        onValueChange={(_, value) => onDiscountChange(value)}
        testID="discount-slider"
      />
    </Section>
  );
}
