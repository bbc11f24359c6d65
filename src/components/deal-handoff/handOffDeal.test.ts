import { openDealDeepLink } from '@/lib/deeplinking/openDealDeepLink';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { handOffDeal } from './handOffDeal';

jest.mock('@/lib/deeplinking/openDealDeepLink', () => ({ openDealDeepLink: jest.fn(async () => 'app') }));
jest.mock('@/components/design-system/toast', () => ({ dismissToast() {} }));
jest.useFakeTimers();

test('a deal that is on its way opens once, whichever button asks for it, and again afterwards', async () => {
  const press = (asin: string) => handOffDeal({ asin } as ProductDeal, {});
  void Promise.all([press('A'), press('A'), press('B')]);
  await jest.runAllTimersAsync();
  void press('A');
  expect(jest.mocked(openDealDeepLink).mock.calls.map(([{ asin }]) => asin)).toEqual(['A', 'B', 'A']);
});
