/**
 * Runs in a page before its own scripts: `addInitScript(returningVisitor)` makes its visitor one who has met whatever
 * the app shows by itself. What still lies ahead of them can be named, as in the `VisitOptions` of the browser tests.
 * It names no function of its own: tsx would mark it with a helper that the page lacks.
 */
export function returningVisitor({
  firstRun,
  newToCommunity,
  newToPreferences,
  meetsPopup,
  offersWheel,
  surveyed,
} = {}) {
  const { setItem } = Storage.prototype;
  Storage.prototype.setItem = function (key, value) {
    if (!surveyed && key === 'korvanta/default/pending_review_prompt') {
      // Each survey is disarmed at once, as another tab of the app would do by showing it.
      queueMicrotask(() => dispatchEvent(new StorageEvent('storage', { key, newValue: null })));
      return;
    }
    setItem.call(this, key, value);
    if (newToPreferences || !key.endsWith('-auth-token')) return;
    // The preferences are announced to each account, and a session can begin at any time.
    const account = /[0-9a-f-]{36}/.exec(value.slice(value.indexOf('"user')));
    if (!account) return;
    const announced = `korvanta/app-preferences/shopping_preferences_intro_seen:${account[0]}`;
    setItem.call(this, announced, 'true');
    dispatchEvent(new StorageEvent('storage', { key: announced, newValue: 'true' }));
  };

  const today = new Date().toLocaleDateString('en-CA', { timeZone: 'America/New_York' });
  const met = {
    'default/onboarding_flow:is_completed': !firstRun && 'true',
    'default/community_tutorial_seen': !newToCommunity && '1',
    'default/promotional_popups:dismissed': !meetsPopup && '["row-1"]',
    'default/spin_popup_shown_date': !offersWheel && today,
    'app-preferences/shopping_preferences_intro_seen:guest': !newToPreferences,
  };
  try {
    for (const [key, value] of Object.entries(met))
      if (value) localStorage.setItem(`korvanta/${key}`, JSON.stringify(value));
    for (const [key, value] of Object.entries(localStorage))
      if (key.endsWith('-auth-token')) localStorage.setItem(key, value);
  } catch {
    // An empty page has no storage.
  }
}
