import { tints } from '@/components/design-system/tints';
export interface HeartBurstParticle {
  /** Where it bursts to, from the finger. */
  dx: number;
  dy: number;
  size: number;
  /** The share of the flight that passes before it sets off. */
  stagger: number;
  rotate: number;
  color: string;
}

const COLORS = [tints.brightRed, '#F87171', '#FB7185', tints.brightRed, tints.orange, '#F87171'];
const BURST_DISTANCE = 54;
const ARC_HEIGHT = 26;

/** They look scattered by chance, and are the same in every burst. */
export const HEART_PARTICLES: readonly HeartBurstParticle[] = COLORS.map((color, index) => {
  const chance = (salt: number) => Math.abs((Math.sin((index + 1) * 12.9898 + salt) * 43758.5453) % 1);
  const angle = (2 * Math.PI * index) / COLORS.length - Math.PI / 2 + (chance(78.233) - 0.5) * 0.7;
  const distance = BURST_DISTANCE * (0.72 + chance(156.466) * 0.55);
  return {
    dx: Math.cos(angle) * distance,
    dy: Math.sin(angle) * distance,
    size: Math.round(13 + chance(234.699) * 10),
    stagger: 0.055 * index + 0.05 * chance(312.932),
    rotate: (chance(391.165) - 0.5) * 44,
    color,
  };
});

/** Where a small heart is on its way to the target, which lies at `tx` and `ty` from the finger. */
export function getHeartFlightPosition(
  particle: HeartBurstParticle,
  pop: number,
  fly: number,
  tx: number,
  ty: number,
) {
  'worklet';
  const progress = Math.min(1, Math.max(0, (fly - particle.stagger) / (1 - particle.stagger)));
  const burstX = particle.dx * pop;
  const burstY = particle.dy * pop;
  return {
    progress,
    x: burstX + (tx - burstX) * progress,
    y: burstY + (ty - burstY) * progress - Math.sin(progress * Math.PI) * ARC_HEIGHT,
  };
}

/** More than half of the hearts are there. */
export function hasHeartSwarmArrived(
  particles: readonly HeartBurstParticle[],
  pop: number,
  fly: number,
  tx: number,
  ty: number,
  targetRadius: number,
): boolean {
  'worklet';
  let arrived = 0;
  for (const particle of particles) {
    const { progress, x, y } = getHeartFlightPosition(particle, pop, fly, tx, ty);
    if (progress >= 0.9 && Math.hypot(x - tx, y - ty) <= targetRadius) arrived += 1;
  }
  return arrived > particles.length / 2;
}
