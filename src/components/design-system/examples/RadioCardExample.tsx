/*
 * Shows radio cards in a grid: two that can be chosen and a disabled one.
 */
import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { RefreshCw, Sparkles } from '../icons';
import { RadioCard } from '../radio-card';
import { doNothing, ExampleCardGrid, exampleStyles } from './exampleParts';

export default function RadioCardExample() {
  const t = useTranslations('native.designSystem');
  // The cards hold no selection themselves. Each compares this value with its own, so choosing one
  // clears the other, and one of the two is selected from the start. The disabled card takes no
  // part in it.
  const [chosen, setChosen] = useState<'recommended' | 'newest'>('recommended');
  return (
    <ExampleCardGrid>
      <RadioCard
        label={t('radioCardRecommended')}
        icon={Sparkles}
        selected={chosen === 'recommended'}
        onPress={() => setChosen('recommended')}
        style={exampleStyles.gridCard}
      />
      <RadioCard
        label={t('radioCardNewest')}
        icon={RefreshCw}
        selected={chosen === 'newest'}
        onPress={() => setChosen('newest')}
        style={exampleStyles.gridCard}
      />
      <RadioCard
        label={t('radioCardDisabled')}
        icon={RefreshCw}
        disabled
        onPress={doNothing}
        style={exampleStyles.gridCard}
      />
    </ExampleCardGrid>
  );
}
