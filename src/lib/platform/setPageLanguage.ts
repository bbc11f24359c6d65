/** A phone's screen reader goes by the phone's own language. */
export function setPageLanguage(_locale: string): void {}
