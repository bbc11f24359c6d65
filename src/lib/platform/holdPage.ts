/** An open sheet or dialog. */
export interface Overlay {
  /** The browser's Back was pressed, and the page stays. */
  onBack: () => void;
  /** The browser has left the page all the same. */
  onPageLeft: () => void;
}

/**
 * The browser's Back goes to this overlay, while it is the newest, and the page stays. Call the returned function to
 * end that. Some browsers leave the page all the same. On a phone there is nothing to do: its back button asks the app
 * first.
 */
export function holdPage(_overlay: Overlay): () => void {
  return () => {};
}

/** The app shows another page by now, or the same one with other parameters. */
export function notePage(_address: string): void {}
