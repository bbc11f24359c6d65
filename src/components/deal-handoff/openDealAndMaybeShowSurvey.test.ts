import { holdPrompts } from '@/lib/prompts/promptTurn';
import { markSurveyAsShownForDeal } from '@/lib/reviews/answeredDeals';
import { isArmedFor, readPendingSurvey } from '@/lib/reviews/pendingSurvey';
import { type PresentSurvey, tryPresentPendingSurvey } from '@/lib/reviews/presentSurvey';
import { storage } from '@/lib/storage/storage';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { handOffDeal } from './handOffDeal';
import { openDealAndMaybeShowSurvey } from './openDealAndMaybeShowSurvey';

jest.mock('./handOffDeal', () => ({ handOffDeal: jest.fn() }));

const DAY = 86_400_000;
const deal = { asin: 'A', deal_hash: 'a', user_id: null };
const isArmed = async () => isArmedFor(await readPendingSurvey(), deal);

function getDeal(destination: 'app' | null = 'app') {
  jest.mocked(handOffDeal).mockResolvedValue(destination);
  return openDealAndMaybeShowSurvey({ deal: deal as unknown as ProductDeal });
}

beforeEach(async () => {
  jest.useFakeTimers();
  await storage.clear();
});
afterEach(() => jest.useRealTimers());

test('a store that did not open leaves nothing to ask about', async () => {
  await getDeal(null);
  expect(await isArmed()).toBe(false);
});

test.each([
  [29, false],
  [30, true],
])('a deal answered %i days ago asks again: %p', async (days, asks) => {
  await markSurveyAsShownForDeal(deal.asin);
  jest.setSystemTime(Date.now() + days * DAY);
  await getDeal();
  expect(await isArmed()).toBe(asks);
});

test('the survey stays armed until it has the turn, and then shows on one of its slides', async () => {
  await getDeal();
  const release = holdPrompts('link');
  const present = jest.fn<void, Parameters<PresentSurvey>>(
    (_, giveBackTurn) => void setTimeout(giveBackTurn, 100),
  );
  for (const slide of [{ asin: 'B', deal_hash: 'b', user_id: null }, deal, deal]) {
    void tryPresentPendingSurvey(slide, present, new AbortController().signal);
  }
  await jest.advanceTimersByTimeAsync(5000);
  expect([present.mock.calls.length, await isArmed()]).toEqual([0, true]);

  release();
  await jest.advanceTimersByTimeAsync(5000);
  expect(present.mock.calls.map(([data]) => data)).toEqual([{ ...deal, isFirstFeedback: true }]);
  expect(await isArmed()).toBe(false);
});
