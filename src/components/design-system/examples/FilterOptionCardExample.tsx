import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { FilterOptionCard } from '../filters/filter-option-card';
import { RefreshCw, Sparkles } from '../icons';
import { ExampleCardGrid, exampleStyles } from './exampleParts';

export default function FilterOptionCardExample() {
  const t = useTranslations('native.designSystem');
  const sizes = useTranslations('components.filters.sizeFilter.options');
  const [isOn, setIsOn] = useState(false);
  const switched = { selected: isOn, onPress: () => setIsOn(!isOn) };
  const style = exampleStyles.gridCard;
  return (
    <ExampleCardGrid>
      <FilterOptionCard
        {...switched}
        label={t('filter')}
        leading={<Sparkles size={24} color="#687076" />}
        style={style}
      />
      <FilterOptionCard
        selected
        label={t('filterSelected')}
        leading={<RefreshCw size={24} color="#EA580C" />}
        style={style}
      />
      <FilterOptionCard disabled label={t('filterDisabled')} style={style} />
      <FilterOptionCard {...switched} density="compact" label={sizes('m')} style={style} />
      <FilterOptionCard selected density="compact" label={sizes('l')} style={style} />
      <FilterOptionCard disabled density="compact" label={sizes('xl')} style={style} />
    </ExampleCardGrid>
  );
}
