/** An open sheet or dialog. */
export interface Overlay {
  /** The browser's Back was pressed, and the page stays. */
  onBack: () => void;
  /** The browser has left the page all the same. */
  onPageLeft: () => void;
}

/**
 * Until the returned call, the browser's Back is for this overlay, if none has opened since. Where the browser does not
 * allow that, the page goes. A phone's back button asks the app first.
 */
export function holdPage(_overlay: Overlay): () => void {
  return () => {};
}

/** The app shows another page by now. */
export function notePage(_path: string): void {}
