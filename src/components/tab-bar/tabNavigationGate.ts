/** A switch that has not arrived by then never will. */
export const TAB_NAVIGATION_STUCK_MS = 2000;

/** Lets one tab switch at a time through, and keeps the last press made meanwhile. */
export interface TabNavigationGate {
  pendingTab: string | null;
  queuedTab: string | null;
  pendingSince: number | null;
}

export const createTabNavigationGate = (): TabNavigationGate => ({
  pendingTab: null,
  queuedTab: null,
  pendingSince: null,
});

/** The tab that a path lies in. */
export function tabFromPathname(path: string): string | undefined {
  const [plain = ''] = path.split('?', 1);
  return plain.split('/').find((segment) => segment && !/^\(.*\)$/.test(segment));
}

export function beginTabNavigation(
  gate: TabNavigationGate,
  currentTab: string | undefined,
  targetTab: string,
  now = Date.now(),
): 'navigate' | 'same' | 'blocked' {
  if (gate.pendingTab !== null && gate.pendingSince !== null) {
    const elapsed = now - gate.pendingSince;
    // A clock that was set back counts as time run out.
    if (elapsed >= TAB_NAVIGATION_STUCK_MS || elapsed < 0) Object.assign(gate, createTabNavigationGate());
  }
  if (gate.pendingTab !== null) {
    gate.queuedTab = targetTab === gate.pendingTab ? null : targetTab;
    return 'blocked';
  }
  if (targetTab === currentTab) return 'same';
  gate.pendingTab = targetTab;
  gate.pendingSince = now;
  return 'navigate';
}

/** Called when a tab has been reached; returns the tab to switch to next, if one was pressed meanwhile. */
export function finishTabNavigation(
  gate: TabNavigationGate,
  currentTab: string | undefined,
  now = Date.now(),
): string | null {
  if (gate.pendingTab === null || gate.pendingTab !== currentTab) return null;
  const next = gate.queuedTab;
  if (next === null || next === currentTab) {
    Object.assign(gate, createTabNavigationGate());
    return null;
  }
  Object.assign(gate, { pendingTab: next, queuedTab: null, pendingSince: now });
  return next;
}
