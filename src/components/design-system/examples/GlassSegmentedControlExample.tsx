import { useState } from 'react';

import { GlassSegmentedControl } from '../glass/GlassSegmentedControl';
import { Grid, Heart, Store } from '../icons';
import { ExampleStack } from './exampleParts';

const TABS = [
  { value: 'deals', label: 'Deals', icon: Heart },
  { value: 'collections', label: 'Collections', icon: Grid },
  { value: 'brands', label: 'Brands', icon: Store },
] as const;
const GERMAN = [
  { value: 'deals', label: 'Schnäppchen' },
  { value: 'collections', label: 'Sammlungen' },
  { value: 'brands', label: 'Lieblingsmarkenübersicht' },
] as const;

export default function GlassSegmentedControlExample() {
  const [tab, setTab] = useState<(typeof TABS)[number]['value']>('deals');
  return (
    <ExampleStack>
      <GlassSegmentedControl tone="light" options={TABS} value={tab} onChange={setTab} />
      <GlassSegmentedControl options={TABS} value={tab} onChange={setTab} />
      <GlassSegmentedControl tone="light" options={GERMAN} value={tab} onChange={setTab} />
    </ExampleStack>
  );
}
