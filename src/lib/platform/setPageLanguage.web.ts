/** A browser's screen reader picks its voice by this, and the browser whether to offer a translation. */
export function setPageLanguage(locale: string): void {
  document.documentElement.lang = locale;
}
