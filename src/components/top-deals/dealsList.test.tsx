import { renderHook } from '@testing-library/react-native';

import { useTopDealsCategoryPagingScrollLock } from '@/hooks/useTopDealsCategoryPaging';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { buildDealsListRows, createDealIndexMap } from './dealsListRows';
import { TopDealsCategoryPagingProvider } from './TopDealsCategoryPagingProvider';
import { getTopTabItemHeight } from './topTabItemHeight';
import type { CardBetweenDeals } from './useCardsBetweenDeals';

jest.useFakeTimers();

test.each([
  [{ listContainerHeight: 0 }, 576],
  [{ listContainerHeight: 700 }, 660],
  [{ listContainerHeight: 700, isTablet: true }, 652],
  [{ listContainerHeight: 700, sideNavigation: true }, 700],
])('a deal in %j is %s high', (area, height) => {
  expect(getTopTabItemHeight({ windowHeight: 800, insets: { top: 24, bottom: 0 }, ...area })).toBe(height);
});

test('cards between the deals move the rows of those after them', () => {
  const cards = [15, 30].map((position) => ({ position }) as CardBetweenDeals);
  const toRow = createDealIndexMap(buildDealsListRows(Array<ProductDeal>(40).fill({} as ProductDeal), cards));
  expect([15, 16, 31, 45].map(toRow)).toEqual([15, 17, 33, 45]);
});

test('collections page again only when the last scroller has rested, or is gone', () => {
  const setEnabled = jest.fn();
  const { result, unmount } = renderHook(
    () => [useTopDealsCategoryPagingScrollLock(), useTopDealsCategoryPagingScrollLock()] as const,
    {
      wrapper: (props) => <TopDealsCategoryPagingProvider setCategoryPagingEnabled={setEnabled} {...props} />,
    },
  );
  const [list, pictures] = result.current;
  list.beginScroll();
  pictures.beginScroll();
  list.endScroll();
  pictures.endScroll();
  jest.advanceTimersByTime(119);
  list.beginScroll();
  jest.runAllTimers();
  expect(setEnabled).not.toHaveBeenCalledWith(true);
  unmount();
  expect(setEnabled).toHaveBeenLastCalledWith(true);
});
