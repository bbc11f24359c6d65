import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { CategoryPill } from '../CategoryPill';
import { ExampleStack } from './exampleParts';
import { FilterRow, FilterRowItem } from '../filters/filter-row';

export default function FilterRowExample() {
  const t = useTranslations('native.designSystem');
  const [activeKey, setActiveKey] = useState('all');
  const labels = {
    all: t('pillDefault'),
    selected: t('pillSelected'),
    long: t('pillLongLabel'),
    filter: t('filter'),
  };
  return (
    <ExampleStack>
      <FilterRow activeKey={activeKey} gutter={0}>
        {Object.entries(labels).map(([key, label]) => (
          <FilterRowItem key={key} itemKey={key}>
            <CategoryPill label={label} selected={key === activeKey} onPress={() => setActiveKey(key)} />
          </FilterRowItem>
        ))}
      </FilterRow>
      <FilterRow loading loadingCount={4} gutter={0} />
    </ExampleStack>
  );
}
