/** Tells when the shopper goes back or forward past the app. A phone's back button asks the app first. */
export function onHistoryStep(_listener: () => void): () => void {
  return () => {};
}
