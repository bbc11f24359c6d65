import { act, screen } from '@testing-library/react-native';

import { mirrorRoute } from '@/stores/router-store';
import { renderScreen } from '@/testing/renderScreen';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { BadgeRow } from './BadgeRow';
import type { SlideLayout } from './slideLayout';

const MINUTE = 60_000;

test('a countdown goes on by itself, also when the screen comes back, and ends before its deal', () => {
  jest.useFakeTimers();
  const deal = { asin: 'B1', expired_at: new Date(Date.now() + 10 * MINUTE).toISOString() } as ProductDeal;
  const countdown = () => screen.queryByText(/Ending in/)?.props.children;
  renderScreen(<BadgeRow deal={deal} layout={{ context: 'carousel' } as SlideLayout} isExpired={false} />);
  const seen = [countdown()];

  act(() => jest.advanceTimersByTime(2 * MINUTE));
  seen.push(countdown());
  // While the phone sleeps, no timer runs.
  jest.setSystemTime(Date.now() + 5 * MINUTE);
  act(() => mirrorRoute('/deal/B1', ['deal', '[asin]']));
  seen.push(countdown());
  act(() => jest.advanceTimersByTime(3 * MINUTE));
  expect([...seen, countdown()]).toEqual(['Ending in 10m', 'Ending in 8m', 'Ending in 3m', undefined]);
});
