import { renderScreenHook } from '@/testing/renderScreen';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { useGuideSteps } from './useGuideSteps';

const guideOf = (platform: string) =>
  renderScreenHook(() => useGuideSteps({ platform, codes: ['SAVE20'] } as ProductDeal)).result.current;

test('another shop’s guide speaks of that shop, without the pictures and the video of Amazon', () => {
  const amazon = guideOf('amazon');
  const other = guideOf('bestbuy');
  expect(other.steps[1]!.title).toBe('Tap "Buy Now" on Best Buy');
  expect(JSON.stringify(other)).not.toMatch(/amazon/i);
  expect(
    [amazon, other].map(({ steps, videoUrl }) => [steps.every(({ image }) => image), !!videoUrl]),
  ).toEqual([
    [true, true],
    [false, false],
  ]);
});
