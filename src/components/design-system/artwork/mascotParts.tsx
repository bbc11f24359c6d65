import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

import { greys } from '../greys';

/** Colours of the mascot and of what it holds. */
export const MASCOT_COLORS = {
  bodyTop: '#FF8A4C',
  bodyBottom: '#FF6523',
  lip: '#C2410C',
  limb: '#DD4A12',
  hand: '#FF8747',
  cheek: '#FFB48C',
  ink: '#46180A',
  cord: '#8A3A14',
  dark: '#2F2F2F',
} as const;

const C = MASCOT_COLORS;

/** The silhouette of a price tag, and the hole at its top. */
export const TAG_PATH =
  'M86.8 49C90.1 45.8 94.6 44 99.2 44L140.8 44C145.4 44 149.9 45.8 153.2 49L184.9 79.4C192 86.2 196 95.5 196 105.4L196 172C196 196.3 176.3 216 152 216L88 216C63.7 216 44 196.3 44 172L44 105.4C44 95.5 48 86.2 55.1 79.4Z';
export const TAG_HOLE_PATH = 'M120 54a10 10 0 1 0 0 20a10 10 0 1 0 0-20Z';

export function Limb({ d }: { d: string }) {
  return <Path d={d} fill="none" stroke={C.limb} strokeWidth={14} strokeLinecap="round" />;
}

export type HandPlace = {
  x: number;
  y: number;
  /** Degrees from pointing up. */
  turn?: number;
  /** The thumb is on the other side. */
  mirrored?: boolean;
};

export function Hand({ x, y, turn = 0, mirrored = false }: HandPlace) {
  return (
    <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${mirrored ? -1 : 1} 1)`}>
      <Path d="M-9 3C-13-3-13-16-9-21C-5-26 7-26 10-20C13-14 12-3 8 3C4 7-5 7-9 3Z" fill={C.hand} />
      <Path d="M8-2C14-3 20-9 20-13C20-17 15-18 12-14C10-11 8-9 6-8Z" fill={C.hand} />
    </G>
  );
}

export function Legs() {
  return (
    <>
      <Path d="M100 214V268M140 214V268" stroke={C.limb} strokeWidth={14} />
      {[1, -1].map((side) => (
        <G key={side} transform={`translate(120 0) scale(${side} 1)`}>
          <Path d="M10 264h25c12 0 21 8 22 19H10z" fill={C.dark} />
          <Path
            d="M7 281h51a3 3 0 0 1 3 3v1a6 6 0 0 1-6 6H10a6 6 0 0 1-6-6v-1a3 3 0 0 1 3-3z"
            fill={greys.outline}
          />
        </G>
      ))}
    </>
  );
}

export type Mood = 'laughing' | 'smiling' | 'sad';

export function Face({ mood, shift = 0 }: { mood: Mood; shift?: number }) {
  return (
    <G transform={`translate(0 ${shift})`}>
      {[95, 145].map((x) => (
        <G key={x}>
          <Ellipse cx={x} cy={130} rx={9.5} ry={13} fill={C.ink} />
          <Circle cx={x + 3.5} cy={124.5} r={4} fill="#FFFFFF" />
        </G>
      ))}
      <Ellipse cx={74} cy={153} rx={10} ry={6.5} fill={C.cheek} />
      <Ellipse cx={166} cy={153} rx={10} ry={6.5} fill={C.cheek} />
      <Mouth mood={mood} />
    </G>
  );
}

function Mouth({ mood }: { mood: Mood }) {
  if (mood === 'laughing') {
    return (
      <>
        <Path
          d="M101 152c6 2.5 12 3.5 19 3.5s13-1 19-3.5c2.5-1 4 .5 3.5 3-2 12-11 20-22.5 20s-20.5-8-22.5-20c-.5-2.5 1-4 3.5-3z"
          fill={C.ink}
        />
        <Path
          d="M108.5 170c2-4.5 6.5-7 11.5-7s9.5 2.5 11.5 7c-3 3-7 5-11.5 5s-8.5-2-11.5-5z"
          fill="#FF9A8B"
        />
      </>
    );
  }
  if (mood === 'smiling') {
    return <Path d="M106 156c5 8 23 8 28 0" {...line} />;
  }
  return (
    <>
      <Path d="M106 168c5-8 23-8 28 0" {...line} />
      <Path d="M82 111c5-5 11-7 16-7M158 111c-5-5-11-7-16-7" {...line} strokeWidth={4.5} />
      <Path d="M160 146c7 10 10 15 10 20a10 10 0 0 1-20 0c0-5 3-10 10-20z" fill="#8ED4FF" />
    </>
  );
}

const line = { fill: 'none', stroke: C.ink, strokeWidth: 5, strokeLinecap: 'round' } as const;

/** Over the right eye, which it enlarges. */
export function MagnifyingGlass() {
  return (
    <>
      <Path d="M165 153L186 182" stroke={C.dark} strokeWidth={10} strokeLinecap="round" />
      <Circle cx={147} cy={128} r={27} fill="#E8F6FF" />
      <Ellipse cx={147} cy={130} rx={13} ry={17} fill={C.ink} />
      <Circle cx={152} cy={122} r={5.5} fill="#FFFFFF" />
      <Circle cx={147} cy={128} r={27} fill="none" stroke={C.dark} strokeWidth={7} />
    </>
  );
}

/** In front of the body, held from both sides. */
export function GiftBox() {
  return (
    <>
      <Path
        d="M120 178c-5-15-24-22-28-12c-3 8 12 12 28 12c16 0 31-4 28-12c-4-10-23-3-28 12z"
        fill="#FFE3D1"
        stroke={C.limb}
        strokeWidth={6}
        strokeLinejoin="round"
      />
      <Rect x={78} y={188} width={84} height={56} rx={8} fill="#FFE3D1" />
      <Rect x={111} y={188} width={18} height={56} fill={C.limb} />
      <Rect x={72} y={177} width={96} height={18} rx={6} fill="#FFF4EC" />
      <Rect x={111} y={177} width={18} height={18} fill={C.limb} />
    </>
  );
}

/** Beside the head. */
export function SpeechBubble() {
  return (
    <>
      <Path
        d="M2 18a18 18 0 0 1 18-18h44a18 18 0 0 1 18 18v14a18 18 0 0 1-18 18h-2l4 16l-20-16H20a18 18 0 0 1-18-18z"
        fill={C.dark}
      />
      {[25, 42, 59].map((x) => (
        <Circle key={x} cx={x} cy={25} r={5} fill="#FFFFFF" />
      ))}
    </>
  );
}

/** Held up like a small sign. */
export function Bell() {
  return (
    <>
      <Path
        d="M216 30a20 20 0 0 1 20 20c0 14 3 19 7 23c2 2 1 6-3 6h-48c-4 0-5-4-3-6c4-4 7-9 7-23a20 20 0 0 1 20-20z"
        fill="#FBBF24"
      />
      <Path d="M208 77a8 8 0 0 0 16 0z" fill="#D97706" />
      <Circle cx={216} cy={28} r={5} fill="#D97706" />
      <Circle cx={235} cy={37} r={10} fill="#EF4444" stroke="#FFFFFF" strokeWidth={3} />
    </>
  );
}
