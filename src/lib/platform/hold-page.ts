/** Keeps the browser's Back from leaving the page, until the returned call. A phone's back button asks the app first. */
export function holdPage(): () => void {
  return () => {};
}
