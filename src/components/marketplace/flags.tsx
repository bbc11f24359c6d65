import { type ReactNode, useId } from 'react';
import Svg, { ClipPath, Defs, G, Path, Polygon, Rect } from 'react-native-svg';

interface FlagProps {
  size?: number;
}

const BADGE = { width: 60, height: 55, rx: 19 };
/** How far the badge stands above its shadow. */
const LIFT = 5;

/** A flag as a raised badge. Its content is drawn in a box of 60 by 55. */
function FlagBadge({ size = 22, children }: FlagProps & { children: ReactNode }) {
  const shape = useId();
  const face = <G clipPath={`url(#${shape})`}>{children}</G>;
  return (
    <Svg width={size} height={size} viewBox="0 0 60 60">
      <Defs>
        <ClipPath id={shape}>
          <Rect {...BADGE} />
        </ClipPath>
      </Defs>
      <G opacity={0.25} transform={`translate(0 ${LIFT})`}>
        {face}
      </G>
      {face}
      <Rect
        x={2}
        y={2}
        width={56}
        height={51}
        rx={17}
        fill="none"
        stroke="#fff"
        strokeOpacity={0.35}
        strokeWidth={2}
      />
      <Rect x={0.5} y={0.5} width={59} height={54} rx={18.5} fill="none" stroke="#000" strokeOpacity={0.1} />
    </Svg>
  );
}

/** The outline of a five-pointed star around a point. */
function starPoints(x: number, y: number, radius: number): string {
  const corner = (_: unknown, index: number) => {
    const angle = (index * Math.PI) / 5 - Math.PI / 2;
    const distance = index % 2 ? radius * 0.42 : radius;
    return `${(x + distance * Math.cos(angle)).toFixed(2)},${(y + distance * Math.sin(angle)).toFixed(2)}`;
  };
  return Array.from({ length: 10 }, corner).join(' ');
}

const STARS = [10, 20].flatMap((y) => [8, 17, 26].map((x) => starPoints(x, y, 4)));

export function UsFlag({ size }: FlagProps) {
  return (
    <FlagBadge size={size}>
      <Path fill="#D8293C" d="M0 0h60v55H0z" />
      <Path fill="#fff" d="M0 8h60v8H0zM0 24h60v8H0zM0 40h60v8H0z" />
      <Path fill="#2B4A9B" d="M0 0h33v29H0z" />
      {STARS.map((points) => (
        <Polygon key={points} fill="#fff" points={points} />
      ))}
    </FlagBadge>
  );
}

/** The right half of the maple leaf, from its tip down to the stem. */
const LEAF: readonly (readonly [x: number, y: number])[] = [
  [0, 11],
  [3.2, 17],
  [6.2, 15.4],
  [4.6, 24],
  [8.6, 20],
  [9.8, 22.4],
  [14, 21.6],
  [12.4, 26.4],
  [14.6, 27.8],
  [7, 34],
  [8, 37],
  [1, 35.8],
  [1.2, 43],
];

const LEAF_POINTS = [...LEAF, ...LEAF.map(([x, y]) => [-x, y] as const).reverse()]
  .map(([x, y]) => `${30 + x},${y}`)
  .join(' ');

export function CaFlag({ size }: FlagProps) {
  return (
    <FlagBadge size={size}>
      <Path fill="#fff" d="M0 0h60v55H0z" />
      <Path fill="#E0252F" d="M0 0h14v55H0zM46 0h14v55H46z" />
      <Polygon fill="#E0252F" points={LEAF_POINTS} />
    </FlagBadge>
  );
}

export function UkFlag({ size }: FlagProps) {
  const diagonals = 'M0 0l60 55M60 0L0 55';
  const cross = 'M30 0v55M0 27.5h60';
  return (
    <FlagBadge size={size}>
      <Path fill="#26408F" d="M0 0h60v55H0z" />
      <Path stroke="#fff" strokeWidth={11} d={diagonals} />
      <Path stroke="#D8293C" strokeWidth={4} d={diagonals} />
      <Path stroke="#fff" strokeWidth={18} d={cross} />
      <Path stroke="#D8293C" strokeWidth={10} d={cross} />
    </FlagBadge>
  );
}

export function DeFlag({ size }: FlagProps) {
  return (
    <FlagBadge size={size}>
      <Path fill="#23211F" d="M0 0h60v19H0z" />
      <Path fill="#DD2F2A" d="M0 18.5h60v18H0z" />
      <Path fill="#FFCE2E" d="M0 36.5h60V55H0z" />
    </FlagBadge>
  );
}
