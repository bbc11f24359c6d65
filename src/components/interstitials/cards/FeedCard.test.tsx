import type { GiveawayConfig } from '@/stores/app-config-store';
import { renderScreen } from '@/testing/renderScreen';
import { DEFAULT_INTERSTITIAL_CONFIG } from '@korvanta/interstitials/defaultRules';

import { FeedCard } from './FeedCard';

const mockTrack = jest.fn();
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }));

test('a card that the list draws again is not reported again', () => {
  const reported = new Set<string>();
  const giveaway = {} as GiveawayConfig;
  const feed = { giveaway, hotDeals: [], category: '', reported, onDismissReview: jest.fn() };
  const [instagram] = DEFAULT_INTERSTITIAL_CONFIG['mobile:deals'];
  for (const position of [20, 20, 40]) {
    renderScreen(<FeedCard {...feed} rule={instagram!} position={position} />).unmount();
  }
  expect(mockTrack).toHaveBeenCalledTimes(2);
});
