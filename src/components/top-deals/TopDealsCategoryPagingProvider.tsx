import { type PropsWithChildren, useMemo, useRef } from 'react';

import { useStableHandler } from '@/hooks/useStableHandler';
import {
  type TopDealsCategoryPaging,
  TopDealsCategoryPagingContext,
} from '@/hooks/useTopDealsCategoryPaging';

type Props = PropsWithChildren<Omit<TopDealsCategoryPaging, 'acquireCategoryPagingLock'>> & {
  setCategoryPagingEnabled: (enabled: boolean) => void;
};

/** Keeps the pager of collections still for as long as anything within it holds a lock. */
export function TopDealsCategoryPagingProvider(props: Props) {
  const { categoryPagerGestureRef, activeVerticalListGestureRef } = props;
  const locks = useRef(new Set<symbol>());
  const setEnabled = useStableHandler(props.setCategoryPagingEnabled);

  const acquireCategoryPagingLock = useStableHandler(() => {
    const lock = Symbol('top-deals-category-paging-lock');
    locks.current.add(lock);
    setEnabled(false);
    return () => {
      if (locks.current.delete(lock) && locks.current.size === 0) setEnabled(true);
    };
  });
  const paging = useMemo(
    () => ({ acquireCategoryPagingLock, categoryPagerGestureRef, activeVerticalListGestureRef }),
    [acquireCategoryPagingLock, categoryPagerGestureRef, activeVerticalListGestureRef],
  );
  return <TopDealsCategoryPagingContext value={paging}>{props.children}</TopDealsCategoryPagingContext>;
}
