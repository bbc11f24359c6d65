/*
 * Shows the radio card in its row and choice layouts, each with two options and a disabled card.
 */
import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { RefreshCw, Sparkles } from '../icons';
import { RadioCard } from '../radio-card';
import { doNothing, ExampleStack } from './exampleParts';

/** Rows with a second line, and the one-line choices of filters. */
export default function RadioCardLayoutsExample() {
  const t = useTranslations('native.designSystem');
  // Shared by both layouts, so a tap on an option in one group selects the same option in the
  // other.
  const [chosen, setChosen] = useState('recommended');
  // The value serves as key and for the comparison; the rest of the option is spread on the card.
  // Both layouts receive the description, so the difference in lines comes from the card.
  const options = [
    { value: 'recommended', label: t('radioCardRecommended'), icon: Sparkles },
    { value: 'newest', label: t('radioCardNewest'), icon: RefreshCw },
  ];
  return (
    <ExampleStack>
      {(['row', 'choice'] as const).map((layout) => (
        <ExampleStack key={layout}>
          {options.map(({ value, ...option }) => (
            <RadioCard
              key={value}
              {...option}
              layout={layout}
              description={t('textLinkSentence')}
              selected={chosen === value}
              onPress={() => setChosen(value)}
            />
          ))}
          <RadioCard
            label={t('radioCardDisabled')}
            icon={RefreshCw}
            layout={layout}
            disabled
            onPress={doNothing}
          />
        </ExampleStack>
      ))}
    </ExampleStack>
  );
}
