import { announceInteraction } from '@/lib/platform/afterInteractions';

export const TAB_SWITCH_COALESCE_MS = 24;

interface TabSwitchCoalesceOptions {
  dispatch: (tab: string) => void;
  delayMs?: number;
}

/** Of presses that follow each other closely, only the last one counts. */
export function createTabSwitchCoalesce({
  dispatch,
  delayMs = TAB_SWITCH_COALESCE_MS,
}: TabSwitchCoalesceOptions) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    select(tab: string) {
      clearTimeout(timer);
      timer = setTimeout(() => dispatch(tab), delayMs);
      announceInteraction(delayMs);
    },
    cancel() {
      clearTimeout(timer);
    },
  };
}
