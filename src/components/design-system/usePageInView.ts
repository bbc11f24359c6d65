import { createContext, useContext } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';

/** Where a page stands in its pager, and which one is in view there. What stands in no pager always is. */
export const PagePlace = createContext<{ index: number; shownPage: StoreApi<number> }>({
  index: 0,
  shownPage: createStore(() => 0),
});

/** Whether the page that this stands on is in view. Use it sparingly: whoever asks is drawn anew with each swipe. */
export function usePageInView(): boolean {
  const { index, shownPage } = useContext(PagePlace);
  return useStore(shownPage, (page) => page === index);
}
