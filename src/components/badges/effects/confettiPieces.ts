export const CONFETTI_PIECE_COUNT = 80;
export const CONFETTI_FALL_MS = 2600;
export const CONFETTI_COLORS = [
  '#F59E0B',
  '#EF4444',
  '#3B82F6',
  '#10B981',
  '#8B5CF6',
  '#EC4899',
  '#FDE68A',
  '#06B6D4',
];

export type ConfettiPieceSpec = ReturnType<typeof layOutConfetti>[number];

/** Scattered without chance: every burst of one size is the same. */
export const layOutConfetti = (width: number, height: number) =>
  Array.from({ length: CONFETTI_PIECE_COUNT }, (_, index) => {
    const share = (trait: number) =>
      Math.abs(Math.sin((index + 1) * 12.9898 + trait * 78.233) * 43758.5453) % 1;
    return {
      left: share(1) * width,
      startY: -40 - share(2) * height * 0.4,
      drift: 20 + share(3) * 45,
      wobbles: 2 + share(4) * 3,
      size: 6 + share(5) * 7,
      aspect: 0.45 + share(6) * 0.9,
      color: CONFETTI_COLORS[Math.floor(share(7) * CONFETTI_COLORS.length)],
      delay: share(8) * 500,
      duration: CONFETTI_FALL_MS * (0.75 + share(9) * 0.6),
      turns: 1 + share(10) * 3,
      dir: share(11) > 0.5 ? 1 : -1,
      rounded: share(12) > 0.7,
    };
  });
