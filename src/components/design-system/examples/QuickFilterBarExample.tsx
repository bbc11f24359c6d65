/*
 * Shows the quick filter bar with two pills. The first stays in its default state, while the
 * second switches between idle and selected on each tap.
 */
import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { FilterPill } from '../filters/FilterPill';
import { QuickFilterBar } from '../filters/quick-filter-bar';
import { greys } from '../greys';
import { Sparkles, Store } from '../icons';
import { doNothing } from './exampleParts';

export default function QuickFilterBarExample() {
  const t = useTranslations('native.designSystem');
  const [isOn, setIsOn] = useState(false);
  // Opening the full filters does nothing here, and the gutter is 0, so the bar adds no side
  // margin of its own.
  return (
    <QuickFilterBar gutter={0} onOpenFilters={doNothing}>
      <FilterPill label={t('pillDefault')} icon={<Store size={16} color={greys.label} />} action="open" />
      <FilterPill
        label={t('pillSelected')}
        icon={<Sparkles size={16} color={greys.label} />}
        action="open"
        state={isOn ? 'selected' : 'idle'}
        onPress={() => setIsOn(!isOn)}
      />
    </QuickFilterBar>
  );
}
