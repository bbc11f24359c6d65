/** Runs in a page before its own scripts (`addInitScript`), and makes its visitor one who has seen today's wheel. */
export function skipWheel() {
  try {
    const today = new Date().toLocaleDateString('en-CA', { timeZone: 'America/New_York' });
    localStorage.setItem('korvanta/default/spin_popup_shown_date', JSON.stringify(today));
  } catch {}
}
