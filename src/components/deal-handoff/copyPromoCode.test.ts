import { dismissToast, showToast } from '@/components/design-system/toast';
import { copyToClipboard } from '@/lib/platform/clipboard';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { copyPromoCode, dismissCopyFailure } from './copyPromoCode';

jest.mock('@/lib/platform/clipboard', () => ({ copyToClipboard: jest.fn() }));
jest.mock('@/components/design-system/toast', () => ({ dismissToast: jest.fn(), showToast: jest.fn() }));

test('a refused copy is told until the shopper moves on, and no more after that', async () => {
  jest.mocked(copyToClipboard).mockRejectedValue(new Error('refused'));
  const copy = () => copyPromoCode('SAVE20', { asin: 'A' } as ProductDeal, () => {});
  expect(await copy()).toBe(false);
  expect(showToast).toHaveBeenCalledTimes(1);
  dismissCopyFailure();
  expect(dismissToast).toHaveBeenCalledTimes(1);

  const late = copy();
  dismissCopyFailure();
  expect(await late).toBe(false);
  expect(showToast).toHaveBeenCalledTimes(1);
});
