/** How far a slot of a ring is from the turning phase: from −count/2 up to, but not, count/2. */
export function loopDistance(index: number, phase: number, count: number): number {
  'worklet';
  return ((((index - phase + count / 2) % count) + count) % count) - count / 2;
}

/** 1 at the centre, easing to 0 one slot away. */
export function centerWeight(distance: number): number {
  'worklet';
  return (1 + Math.cos(Math.PI * Math.min(1, Math.abs(distance)))) / 2;
}
