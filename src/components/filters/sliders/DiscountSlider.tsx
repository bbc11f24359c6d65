import { useTranslations } from 'use-intl';

import { RangeSlider } from './RangeSlider';
import { Section } from '../parts/Section';

const MOST = 80;
const STEP = 5;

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
        max={MOST}
        step={STEP}
        high={discount}
        onValueChange={(_, value) => onDiscountChange(value)}
        highControl={{
          label: t('label'),
          valueText: `${discount}%`,
          onStep: (way) => onDiscountChange(Math.min(Math.max(discount + way * STEP, 0), MOST)),
        }}
        testID="discount-slider"
      />
    </Section>
  );
}
