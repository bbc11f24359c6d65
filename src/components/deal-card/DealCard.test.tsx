import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { showToast } from '@/components/design-system/toast';
import { setLatestPosthogRef } from '@/lib/analytics/postHogRegistry';
import { releaseNavigationLock } from '@/lib/navigation/navigation-lock';
import { openShareSheet } from '@/lib/platform/openShareSheet';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { sessionStorage } from '@/lib/supabase/sessionStorage';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';
import { renderScreen, renderScreenHook } from '@/testing/renderScreen';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { DealListItem } from './DealListItem';
import { shareFromRow } from './menu/sharing';
import { useHideDeal } from './menu/useHideDeal';
import { ProductCard } from './ProductCard';
import { getDealShareLink } from './shareDeal';
import { usePromoCodeRevealController } from './usePromoCodeRevealController';
import { useReportDeal } from './useReportDeal';

const mockTrack = jest.fn();
const mockDislikes = { dislike: jest.fn(), undislike: jest.fn() };
let mockUser: object | null = null;

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() }, useFocusEffect: jest.fn() }));
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }));
jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: mockUser }) }));
jest.mock('@/components/design-system/toast', () => ({ showToast: jest.fn() }));
jest.mock('@/lib/platform/openShareSheet', () => ({ openShareSheet: jest.fn() }));
jest.mock('@/lib/platform/showSystemAlert', () => ({ showSystemAlert: jest.fn() }));
jest.mock('@/hooks/useDislikes', () => ({
  ...jest.requireActual('@/hooks/useDislikes'),
  useDislikes: () => mockDislikes,
}));
jest.mock('@/lib/badges/withBadgeMetrics', () => ({ withBadgeMetrics: jest.fn() }));

const deal = {
  id: 'B1',
  asin: 'B1',
  deal_hash: 'hash',
  title: 'Kettle',
  new_price: 20,
  list_price: 40,
} as ProductDeal;
const fail = () => {
  throw new Error('broken');
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  releaseNavigationLock();
  mockUser = null;
});
afterEach(() => jest.useRealTimers());

test('a card opens its deal whatever its source getter does, and reports afterwards', () => {
  renderScreen(<ProductCard preset="grid" deal={deal} getAnalyticsSource={fail} />);
  fireEvent.press(screen.getByRole('button', { name: 'Kettle, $20.00, was $40.00' }));
  expect(router.navigate).toHaveBeenCalledWith({
    pathname: '/deal/[asin]',
    params: { asin: 'B1', from: [] },
  });
  expect(mockTrack).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(2000));
  expect(mockTrack).toHaveBeenCalledWith('clicked_deal_card', expect.objectContaining({ source: 'unknown' }));
});

test('neither a deal without address nor a failed navigation blocks the next press', () => {
  renderScreen(
    <>
      <DealListItem deal={{ ...deal, asin: '', deal_hash: null }} />
      <DealListItem deal={{ ...deal, currency: 'GBP' }} />
    </>,
  );
  const [nowhere, row] = screen.getAllByTestId('deal-list-item');
  expect(row).toHaveTextContent(/£20.00£40.00/);
  jest.mocked(router.navigate).mockImplementationOnce(fail);
  for (const pressed of [nowhere, row, row, row]) fireEvent.press(pressed!);
  act(() => jest.advanceTimersByTime(2000));
  expect(router.navigate).toHaveBeenCalledTimes(2);
  expect(String(jest.spyOn(console, 'error').mock.calls)).toContain('The deal did not open');
  expect(mockTrack.mock.calls).toMatchObject([
    ['clicked_deal_card', { deal: { title: 'Kettle', price: 20 } }],
  ]);
});

test.each([
  ['a countdown stands alone', {}, /Ending in 3h$/],
  [
    'Walmart Cash goes before it',
    { quality_badges: ['walmart_cash'], walmart_cash: { amount: 5 } },
    /\$5.00 Walmart Cash\+2$/,
  ],
  ['an end far away has none', { expired_at: '2999-01-01T00:00:00Z' }, /1.5k\+ Sold$/],
])('badges: %s', (_, fields, text) => {
  const expired_at = new Date(Date.now() + 3 * 3_600_000).toISOString();
  const ending = { ...deal, bought_past_month: 1500, expired_at, ...fields } as ProductDeal;
  renderScreen(<ProductCard preset="countdown-carousel" deal={ending} />);
  expect(screen.getByTestId('deal-card')).toHaveTextContent(text);
});

test.each([
  [
    { platform: 'walmart' },
    '/dp/B1?dealHash=aGFzaA%3D%3D&platform=walmart&utm_source=korvanta_app&utm_medium=share',
  ],
  [{ asin: 'a/b?c', deal_hash: null }, '/dp/a%2Fb%3Fc?utm_source=korvanta_app&utm_medium=share'],
])('the share link of %j', async (fields, address) => {
  expect((await getDealShareLink({ ...deal, ...fields })).replace(/^https:\/\/[^/]+/, '')).toBe(address);
});

test('a share link names the member who shares, and never a guest', async () => {
  setLatestPosthogRef({ getDistinctId: () => 'guest' } as ProductAnalyticsClient);
  const sharer = async () => new URL(await getDealShareLink(deal)).searchParams.get('ref');
  expect(await sharer()).toBeNull();
  const session = { access_token: 'token', user: { id: 'mia' } };
  jest.spyOn(sessionStorage, 'getItem').mockResolvedValueOnce(JSON.stringify(session));
  expect(await sharer()).toBe('mia');
});

test.each([
  ['shared', () => ['home'], ['share_button_tapped', 'shared_deal'], 0],
  ['dismissed', () => ['home'], ['share_button_tapped'], 0],
  ['shared', fail, ['share_deal_failed'], 1],
] as const)('sharing from a row (%#)', async (action, getPath, events, alerts) => {
  jest.mocked(openShareSheet).mockResolvedValue({ action, activityType: null });
  const getters = { getAnalyticsSource: () => 'home', getAnalyticsSourcePathBreakdown: () => [...getPath()] };
  await shareFromRow(deal, getters, mockTrack);
  expect(mockTrack.mock.calls).toMatchObject(events.map((event) => [event, { source: 'home' }]));
  expect(showSystemAlert).toHaveBeenCalledTimes(alerts);
});

test('a signed-out shopper is asked to sign in before reporting or hiding', async () => {
  const { result } = renderScreenHook(() => [useReportDeal(), useHideDeal()]);
  for (const action of result.current) {
    await action?.(deal);
    expect(useAuthSheetStore.getState().consumePresentRequest()).toBe(true);
  }
  expect(showSystemAlert).not.toHaveBeenCalled();
  expect(mockDislikes.dislike).not.toHaveBeenCalled();
});

test('an undo waits for the hiding, and says when it failed', async () => {
  mockUser = {};
  let saved = (_: boolean) => {};
  mockDislikes.dislike.mockReturnValue(new Promise((resolve) => (saved = resolve)));
  mockDislikes.undislike.mockResolvedValue(false);
  void renderScreenHook(useHideDeal).result.current?.(deal, 3);

  const undone = jest.mocked(showToast).mock.calls[0]?.[1]?.action?.onPress();
  expect(mockDislikes.undislike).not.toHaveBeenCalled();
  saved(true);
  await undone;
  expect(mockDislikes.undislike).toHaveBeenCalledWith(deal, expect.objectContaining({ position: 3 }));
  expect(showToast).toHaveBeenLastCalledWith("Couldn't restore this deal", { tone: 'error' });
});

test('one code shows at a time, and only for a moment', () => {
  const { result } = renderHook(usePromoCodeRevealController);
  const open = jest.fn();
  act(() => ['first', 'second'].forEach((key) => result.current.requestReveal(key, open)));
  expect([result.current.revealedKey, open.mock.calls.length]).toEqual(['first', 1]);
  act(() => jest.advanceTimersByTime(480));
  expect(result.current.revealedKey).toBeNull();

  act(() => expect(() => result.current.requestReveal('first', fail)).toThrow('broken'));
  act(() => result.current.requestReveal('second', open));
  expect(result.current.revealedKey).toBe('second');
});
