import { act, screen } from '@testing-library/react-native';

import { renderScreen } from '@/testing/renderScreen';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { DealSlide } from './DealSlide';

jest.mock('expo-router', () => ({ useFocusEffect: () => {} }));
jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: null }) }));
jest.mock('@/components/deal-handoff/DynamicGuideSheet', () => ({ DynamicGuideSheet: () => null }));
jest.mock('@/components/reviews/SlideSurvey', () => ({ SlideSurvey: () => null }));

const MINUTE = 60_000;
const nothing = () => {};

test('a deal stands beside its list price until it ends, and then says so', () => {
  jest.useFakeTimers();
  const deal = {
    asin: 'B1',
    title: 'Kettle',
    new_price: 60,
    list_price: 100,
    retail_price: 80,
    currency: 'GBP',
    expired_at: new Date(Date.now() + 2 * MINUTE).toISOString(),
  } as ProductDeal;
  const handlers = { onViewDeal: nothing, onShare: nothing, onReport: nothing, onComments: nothing };
  renderScreen(<DealSlide deal={deal} {...handlers} onCopyCode={nothing} />);
  screen.getByLabelText('£60.00, was £100.00');
  screen.getByRole('button', { name: 'View on Amazon' });

  act(() => jest.advanceTimersByTime(3 * MINUTE));
  screen.getByLabelText('£60.00');
  screen.getByRole('button', { name: 'View on Amazon (Deal Expired)' });
});
