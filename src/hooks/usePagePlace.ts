import { createContext, useContext } from 'react';
import { createStore, type StoreApi } from 'zustand';

/** Where a page stands in its pager, and which one is in view there. What stands in no pager always is. */
export const PagePlaceContext = createContext<{ index: number; shownPage: StoreApi<number> }>({
  index: 0,
  shownPage: createStore(() => 0),
});

export const usePagePlace = () => useContext(PagePlaceContext);
