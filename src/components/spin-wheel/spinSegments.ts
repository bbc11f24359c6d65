import { tints } from '@/components/design-system/tints';
import type { SpinWheelSegment } from '@/stores/app-config-store/settings';

const tryAgain = (color: string) => ({
  label: 'Try Again',
  color,
  textColor: '#FFFFFF',
  value: 0,
  probability: 0.69,
});
const oneEntry = (color: string) => ({
  label: '1 Entry',
  color,
  textColor: '#FFFFFF',
  value: 1,
  probability: 0.3,
});

const FALLBACK_SEGMENTS: readonly SpinWheelSegment[] = [
  tryAgain(tints.brightRed),
  oneEntry('#3B82F6'),
  tryAgain('#8B5CF6'),
  oneEntry('#10B981'),
  tryAgain(tints.amber),
  oneEntry('#06B6D4'),
  tryAgain('#EC4899'),
  { label: '10 Entries', color: '#FFD700', textColor: '#000000', value: 10, probability: 0.01 },
];

/** Fewer than two slices make no wheel: the built-in one takes their place. */
export const resolveSpinWheelSegments = (
  segments?: readonly SpinWheelSegment[] | null,
): readonly SpinWheelSegment[] => (segments && segments.length >= 2 ? segments : FALLBACK_SEGMENTS);

/**
 * A slice's `probability` is a threshold, not a weight: the lowest one above the draw wins, else the highest.
 * Slices with the same threshold share its chance.
 */
export function pickSpinWheelSegmentIndex(
  segments: readonly SpinWheelSegment[],
  random = Math.random,
): number {
  const thresholds = segments.map(({ probability }) => probability).sort((a, b) => a - b);
  const draw = random();
  const winner = thresholds.find((threshold) => draw < threshold) ?? thresholds.at(-1);
  const group = segments.flatMap(({ probability }, index) => (probability === winner ? [index] : []));
  return group[Math.floor(random() * group.length)] ?? 0;
}
