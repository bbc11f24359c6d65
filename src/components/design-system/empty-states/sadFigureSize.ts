const PROPORTION = 286 / 412;

/** A share of the window's width, but never taller than half the window. */
export function sadFigureSize(window: { width: number; height: number }, widthPercent: number) {
  const width = Math.min((window.width * widthPercent) / 100, window.height * 0.5 * PROPORTION);
  return { width, height: width / PROPORTION };
}
