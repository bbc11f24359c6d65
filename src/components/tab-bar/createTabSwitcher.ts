import { createTabSwitchCoalesce } from './createTabSwitchCoalesce';
import { beginTabNavigation, createTabNavigationGate, finishTabNavigation } from './tabNavigationGate';
import { tabPressEmitter } from './tabPressEmitter';

/** What the navigator shows, and how to move it. */
interface CommittedTab {
  currentTab: string | undefined;
  switchTab: (tab: string) => void;
}

/**
 * Turns presses into tab switches, one at a time: of a burst the last one counts, and a press during a switch
 * waits for it. A press is judged by the tab that was committed last.
 */
export function createTabSwitcher() {
  const gate = createTabNavigationGate();
  let committed: CommittedTab = { currentTab: undefined, switchTab: () => {} };

  const presses = createTabSwitchCoalesce({
    dispatch(tab) {
      const decision = beginTabNavigation(gate, committed.currentTab, tab);
      if (decision === 'same') tabPressEmitter.emit('sameTabPress', { tab });
      if (decision === 'navigate') committed.switchTab(tab);
    },
  });

  return {
    press: presses.select,
    /** Forgets a press that has not led anywhere yet. */
    stop: presses.cancel,
    commit(next: CommittedTab) {
      committed = next;
      const queued = finishTabNavigation(gate, next.currentTab);
      if (queued) requestAnimationFrame(() => committed.switchTab(queued));
    },
  };
}
