import {
  LinearGradient as NativeGradient,
  type LinearGradientProps as NativeProps,
} from 'expo-linear-gradient';
import { processColor, View, type ColorValue, type ViewProps } from 'react-native';

import type { GradientPoint } from './cssLinearGradient';

export type LinearGradientProps = ViewProps & {
  colors: readonly ColorValue[];
  /** Fractions, one for each colour; without them the colours are spread evenly. */
  locations?: readonly number[] | null;
  start?: GradientPoint | null;
  end?: GradientPoint | null;
  dither?: boolean;
};

/** A view with a gradient behind its children. */
export function LinearGradient({ colors, locations, start, end, style, ...props }: LinearGradientProps) {
  // The phone's gradient crashes with fewer than two colours, and collections bring their own lists.
  if (colors.length < 2) return <View {...props} style={[style, { backgroundColor: colors[0] }]} />;
  // The phone's gradient also crashes with a colour that cannot be read, and any link can bring one.
  const readable: readonly ColorValue[] = colors.map((color) =>
    processColor(color) == null ? 'transparent' : color,
  );
  return (
    <NativeGradient
      {...props}
      colors={readable as NativeProps['colors']}
      locations={(locations?.length === colors.length ? locations : null) as NativeProps['locations']}
      start={start as NativeProps['start']}
      end={end as NativeProps['end']}
      style={style}
    />
  );
}
