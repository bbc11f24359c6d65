import type { ColorValue } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type Props = { size: number; color: ColorValue };

/** The tray with the rising arrow that iPhones share with, drawn where the system has no such symbol. */
export function ShareSymbol({ size, color }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Path
        d="M12 15V2.8M8.2 6.4 12 2.6l3.8 3.8M8.5 9.5H7A2.2 2.2 0 0 0 4.8 11.7v7.6A2.2 2.2 0 0 0 7 21.5h10a2.2 2.2 0 0 0 2.2-2.2v-7.6A2.2 2.2 0 0 0 17 9.5h-1.5"
        stroke={color}
        strokeWidth={1.7}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
