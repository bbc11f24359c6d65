import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';

import { TAG_PATH } from './mascotParts';

const TONES = {
  orange: { tag: '#FF6523', lip: '#C2410C', ink: '#FFFFFF', cord: '#C2410C' },
  white: { tag: '#FFFFFF', lip: '#FFD3BC', ink: '#46180A', cord: '#FFFFFF' },
};

type Props = {
  size?: number;
  /** White for orange grounds. */
  tone?: keyof typeof TONES;
};

/** The app's mark: the smiling price tag. */
export function KorvantaMark({ size = 32, tone = 'orange' }: Props) {
  const { tag, lip, ink, cord } = TONES[tone];
  const stroke = { fill: 'none', strokeLinecap: 'round' } as const;
  return (
    <Svg width={size} height={size} viewBox="4 0 240 240">
      <G transform="rotate(12 120 130)">
        <Path
          d="M120 64C112 36 118 10 140 12C158 14 156 36 140 42C130 46 124 52 120 64"
          {...stroke}
          stroke={cord}
          strokeWidth={8}
        />
        <Path d={TAG_PATH} transform="translate(0 9)" fill={lip} />
        <Path d={TAG_PATH} fill={tag} />
        <Circle cx={120} cy={68} r={11} fill={tone === 'white' ? '#FF6523' : lip} />
        <Ellipse cx={92} cy={128} rx={11} ry={15} fill={ink} />
        <Ellipse cx={148} cy={128} rx={11} ry={15} fill={ink} />
        <Path d="M90 162c12 20 48 20 60 0" {...stroke} stroke={ink} strokeWidth={11} />
      </G>
    </Svg>
  );
}
