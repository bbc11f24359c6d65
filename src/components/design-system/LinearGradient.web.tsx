import { useState } from 'react';
import { View, type LayoutChangeEvent, type ViewStyle } from 'react-native';

import { buildCssLinearGradient, runsAlongAxis } from './cssLinearGradient';
import type { LinearGradientProps } from './LinearGradient';

const SQUARE = { width: 1, height: 1 };

/** Only a slanted gradient depends on the size of its box; all others are drawn without measuring. */
export function LinearGradient({
  colors,
  locations,
  start,
  end,
  dither: _dither,
  style,
  onLayout,
  ...props
}: LinearGradientProps) {
  const [size, setSize] = useState(SQUARE);

  function measure(event: LayoutChangeEvent) {
    const { width, height } = event.nativeEvent.layout;
    if (width > 0 && height > 0 && (width !== size.width || height !== size.height)) {
      setSize({ width, height });
    }
    onLayout?.(event);
  }

  const backgroundImage = buildCssLinearGradient(colors, locations, start, end, size);
  const background = backgroundImage ? { backgroundImage } : { backgroundColor: colors[0] };
  return (
    <View
      {...props}
      onLayout={runsAlongAxis(start, end) ? onLayout : measure}
      style={[style, background as ViewStyle]}
    />
  );
}
