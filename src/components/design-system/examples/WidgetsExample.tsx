import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { WidgetPreviews } from '@/components/widgets/WidgetPreviews';
import { topPicksSource } from '@/lib/deals/topPicksSource';
import { serializeTopPicks } from '@/lib/widgets/payload';
import { collectWidgetImages } from '@/lib/widgets/widgetImages';
import { getTopPicksWidgetFreshnessLabel, getTopPicksWidgetStrings } from '@/lib/widgets/widgetTexts';

import { CategoryPill } from '../CategoryPill';
import { ExampleRow, ExampleStack } from './exampleParts';

const STATES = ['Deals', 'Empty', 'Coming soon'] as const;
const EMPTY = serializeTopPicks([], 0);

async function loadTopPicks() {
  const { response, storedAt } = await topPicksSource.get();
  const payload = serializeTopPicks(response.deals, storedAt);
  return {
    payload,
    images: await collectWidgetImages(payload),
    freshnessLabel: getTopPicksWidgetFreshnessLabel(storedAt),
  };
}

export default function WidgetsExample() {
  const [state, setState] = useState<(typeof STATES)[number]>('Deals');
  const { data: topPicks } = useQuery({ queryKey: ['design-system', 'widgets'], queryFn: loadTopPicks });
  const withoutDeals = {
    payload: state === 'Coming soon' ? { ...EMPTY, comingSoon: true as const } : EMPTY,
    images: {},
  };
  return (
    <ExampleStack>
      <ExampleRow>
        {STATES.map((each) => (
          <CategoryPill key={each} label={each} selected={each === state} onPress={() => setState(each)} />
        ))}
      </ExampleRow>
      <WidgetPreviews
        content={{
          ...((state === 'Deals' && topPicks) || withoutDeals),
          strings: getTopPicksWidgetStrings(),
        }}
      />
    </ExampleStack>
  );
}
