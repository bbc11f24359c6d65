import { useId, type ReactNode } from 'react';
import Svg, { Defs, Ellipse, LinearGradient, Path, Stop } from 'react-native-svg';

import {
  Bell,
  Face,
  GiftBox,
  Hand,
  Legs,
  Limb,
  MagnifyingGlass,
  MASCOT_COLORS,
  SpeechBubble,
  TAG_HOLE_PATH,
  TAG_PATH,
  type HandPlace,
  type Mood,
} from './mascotParts';

export type Arm = { d: string; hand: HandPlace };

export type Pose = {
  /** Left, top, width and height of what is drawn. */
  box: [number, number, number, number];
  mood: Mood;
  /** Lifts the face to make room for what the mascot holds. */
  faceShift?: number;
  armsBehind?: Arm[];
  /** In place of the standing ones. */
  legs?: ReactNode;
  prop?: ReactNode;
  armsInFront?: Arm[];
};

const LEFT_DOWN: Arm = {
  d: 'M50 160C34 170 28 184 32 198',
  hand: { x: 32, y: 200, turn: 186, mirrored: true },
};
const RIGHT_DOWN: Arm = { d: 'M190 160C206 170 212 184 208 198', hand: { x: 208, y: 200, turn: 174 } };
const LEFT_UP: Arm = { d: 'M50 158C30 150 20 134 22 114', hand: { x: 22, y: 110, turn: -8 } };
const RIGHT_UP: Arm = {
  d: 'M190 158C210 150 220 134 218 114',
  hand: { x: 218, y: 110, turn: 8, mirrored: true },
};

export const POSES = {
  wave: {
    box: [12, 6, 256, 290],
    mood: 'laughing',
    armsBehind: [LEFT_DOWN, RIGHT_UP],
    prop: (
      <Path
        d="M243 82c4 7 5 14 4 21M254 74c6 11 8 23 5 36"
        fill="none"
        stroke={MASCOT_COLORS.cheek}
        strokeWidth={5}
        strokeLinecap="round"
      />
    ),
  },
  cheer: { box: [2, 6, 236, 290], mood: 'laughing', armsBehind: [LEFT_UP, RIGHT_UP] },
  chat: {
    box: [-4, -6, 248, 302],
    mood: 'laughing',
    armsBehind: [LEFT_DOWN, RIGHT_UP],
    prop: <SpeechBubble />,
  },
  search: {
    box: [12, 6, 212, 290],
    mood: 'smiling',
    armsBehind: [LEFT_DOWN],
    prop: <MagnifyingGlass />,
    armsInFront: [{ d: 'M192 150C216 158 218 182 200 190', hand: { x: 196, y: 196, turn: -50 } }],
  },
  gift: {
    box: [22, 6, 196, 290],
    mood: 'laughing',
    faceShift: -18,
    prop: <GiftBox />,
    armsInFront: [
      { d: 'M50 160C35 177 38 208 62 214', hand: { x: 66, y: 215, turn: 84, mirrored: true } },
      { d: 'M190 160C205 177 202 208 178 214', hand: { x: 174, y: 215, turn: -84 } },
    ],
  },
  point: {
    box: [12, 6, 256, 290],
    mood: 'smiling',
    armsBehind: [
      LEFT_DOWN,
      { d: 'M190 150C206 150 222 144 234 132', hand: { x: 236, y: 130, turn: 50, mirrored: true } },
    ],
  },
  notify: { box: [12, 6, 240, 290], mood: 'laughing', armsBehind: [LEFT_DOWN, RIGHT_UP], prop: <Bell /> },
  sad: { box: [12, 6, 216, 290], mood: 'sad', armsBehind: [LEFT_DOWN, RIGHT_DOWN] },
} satisfies Record<string, Pose>;

export type MascotPose = keyof typeof POSES;

export const MASCOT_POSES = Object.keys(POSES) as MascotPose[];

/** Width of a pose for each point of its height. */
export function mascotAspect(pose: MascotPose): number {
  const [, , width, height] = POSES[pose].box;
  return width / height;
}

type Props = {
  pose?: MascotPose;
  height?: number;
  /** The shadow on the ground; leave it out where the figure moves above a shadow of its own. */
  shadow?: boolean;
};

/** The price tag that helps shoppers. */
export function Mascot({ pose = 'wave', ...props }: Props) {
  return <MascotFigure {...props} pose={POSES[pose]} />;
}

/** The mascot in any pose, such as one frame of a film. */
export function MascotFigure({ pose, height = 160, shadow = true }: Omit<Props, 'pose'> & { pose: Pose }) {
  const gradient = useId().replace(/\W/g, '');
  const { box, mood, faceShift = 0, armsBehind = [], legs = <Legs />, prop, armsInFront = [] } = pose;
  return (
    <Svg height={height} width={height * (box[2] / box[3])} viewBox={box.join(' ')}>
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={MASCOT_COLORS.bodyTop} />
          <Stop offset="1" stopColor={MASCOT_COLORS.bodyBottom} />
        </LinearGradient>
      </Defs>
      {shadow && <Ellipse cx={120} cy={289} rx={74} ry={6} fill={MASCOT_COLORS.ink} opacity={0.12} />}
      <Path d="M120 50C116 30 122 14 138 14C154 14 156 32 142 38C132 42 128 44 124 50" {...cord} />
      {legs}
      <Arms arms={armsBehind} />
      <Path d={TAG_PATH} transform="translate(0 8)" fill={MASCOT_COLORS.lip} />
      <Path d={TAG_PATH + TAG_HOLE_PATH} fillRule="evenodd" fill={`url(#${gradient})`} />
      <Path
        d="M58 150V98c0-6 2-11 6-15l14-14"
        fill="none"
        stroke="#FFFFFF"
        strokeOpacity={0.35}
        strokeWidth={6}
        strokeLinecap="round"
      />
      <Path d="M120 64C119 57 119 54 120 50" {...cord} />
      <Face mood={mood} shift={faceShift} />
      {prop}
      <Arms arms={armsInFront} />
    </Svg>
  );
}

function Arms({ arms }: { arms: Arm[] }) {
  return arms.map(({ d, hand }) => [<Limb key={d} d={d} />, <Hand key={`hand ${d}`} {...hand} />]);
}

const cord = { fill: 'none', stroke: MASCOT_COLORS.cord, strokeWidth: 4.5, strokeLinecap: 'round' } as const;
