/** Runs in a page before its own scripts (`addInitScript`), and makes its visitor one who has closed the team's popup. */
export function skipPopup() {
  try {
    localStorage.setItem('korvanta/default/promotional_popups:dismissed', JSON.stringify('["row-1"]'));
  } catch {}
}
