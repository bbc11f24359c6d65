import { devScrollTarget } from '@/lib/devScrollTarget';

/** Lists stop at their end. */
const BEYOND_THE_END = 999_999;

/** Scrolls the list of the focused screen, if it has one, to its end. */
export function devScrollToBottom(): void {
  try {
    devScrollTarget.getList?.()?.scrollToOffset?.({ offset: BEYOND_THE_END, animated: true });
  } catch {
    // A list that is just going away has no end to go to.
  }
}
