import { create } from 'zustand';

import { forgetRestorableHref } from '@/lib/navigation/route-state';
import { mmkv } from '@/lib/storage';

/** Whether the shopper is looking at a page that has failed. Such a page is not reopened at the next start. */
export const useFailedPageStore = create(() => ({ count: 0 }));

const countBy = (step: number) => useFailedPageStore.setState(({ count }) => ({ count: count + step }));

/** Forgets the stored route, and keeps it from being stored again until the result is called. */
export function markPageFailed(): () => void {
  forgetRestorableHref(mmkv);
  countBy(1);
  return () => countBy(-1);
}
