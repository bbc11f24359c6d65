import type { StatusBarStyle } from './setStatusBarStyle';

/** A page has no status bar; what a phone would show is noted on the document. */
export function setStatusBarStyle(style: StatusBarStyle): void {
  document.documentElement.dataset.statusBar = style;
}
