/** A phone's screen reader goes by where things are shown, and passes over drawings without a name. */
export function guideReader(): () => void {
  return () => {};
}
