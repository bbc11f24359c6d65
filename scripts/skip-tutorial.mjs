/** Runs in a page before its own scripts (`addInitScript`), and makes its visitor one who has seen the tutorial. */
export function skipTutorial() {
  // Some tests take the browser's storage away.
  try {
    localStorage.setItem('korvanta/default/onboarding_flow:is_completed', '"true"');
  } catch {}
}
