/* How picture and name leave the header for the toolbar. Heights count from the top of the toolbar. */

export const TOOLBAR_HEIGHT = 58;
export const HEADER_TOP = 19;
export const RING_BOX = 104;
export const RING_GAP = 12;
export const NAME_HEIGHT = 31;

export const FLY_START = 60;
const FLY_END = 170;

const TOOLBAR_MINI_RING = 33;
const LANDED_GAP = 8;
const NAME_LAND_SCALE = 20 / 26;
const AVATAR_REST_Y = TOOLBAR_HEIGHT + HEADER_TOP + RING_BOX / 2;
const NAME_REST_Y = AVATAR_REST_Y + RING_BOX / 2 + RING_GAP + NAME_HEIGHT / 2;

/** From 0 at `from` to 1 at `to`, and held there. */
export function progressBetween(offset: number, from: number, to: number): number {
  'worklet';
  return Math.min(Math.max((offset - from) / (to - from), 0), 1);
}

/** How far the copies have taken over from the header's own picture and name. */
export function handOver(offset: number): number {
  'worklet';
  return progressBetween(offset, FLY_START - 1, FLY_START);
}

/** A copy lies in the middle of the toolbar; this moves it onto its original, and from there to where it lands. */
function fly(offset: number, restY: number, landedX: number, landedScale: number) {
  'worklet';
  const flown = progressBetween(offset, FLY_START, FLY_END);
  const startY = restY - Math.min(offset, FLY_START) - TOOLBAR_HEIGHT / 2;
  return {
    opacity: handOver(offset),
    transform: [
      { translateX: landedX * flown },
      { translateY: startY * (1 - flown) },
      { scale: 1 + (landedScale - 1) * flown },
    ],
  };
}

/* Picture and name land side by side, centred as a pair. */

export function avatarFlight(offset: number, nameWidth: number) {
  'worklet';
  return fly(
    offset,
    AVATAR_REST_Y,
    -(nameWidth * NAME_LAND_SCALE + LANDED_GAP) / 2,
    TOOLBAR_MINI_RING / RING_BOX,
  );
}

export function nameFlight(offset: number) {
  'worklet';
  return fly(offset, NAME_REST_Y, (TOOLBAR_MINI_RING + LANDED_GAP) / 2, NAME_LAND_SCALE);
}

/** The widest name that still lands between the toolbar's buttons. */
export const widestFlyingName = (bandWidth: number): number =>
  Math.max(bandWidth - TOOLBAR_MINI_RING - LANDED_GAP, 0) / NAME_LAND_SCALE;
