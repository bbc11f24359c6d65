import type { ColorValue } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { KORVANTA_WORDMARK_BOX, KORVANTA_WORDMARK_PATHS } from './korvantaWordmarkPaths';

type Props = { width?: number; color?: ColorValue };

/** The product's name, drawn. Whoever shows it gives it its spoken name. */
export function KorvantaWordmark({ width = 124, color = '#FF6523' }: Props) {
  const box = KORVANTA_WORDMARK_BOX;
  return (
    <Svg width={width} height={(width * box.height) / box.width} viewBox={`0 0 ${box.width} ${box.height}`}>
      {KORVANTA_WORDMARK_PATHS.map((path) => (
        <Path key={path} d={path} fill={color} />
      ))}
    </Svg>
  );
}
