import { Image } from 'expo-image';
import { memo } from 'react';
import { type ImageStyle, PixelRatio, type StyleProp } from 'react-native';

import { brandIconAtWidth, type BrandOfLogo } from './brandLogos';

const FADE_MS = 120;

export const BrandIcon = memo(function BrandIcon({
  size,
  style,
  ...brand
}: BrandOfLogo & { size: number; style?: StyleProp<ImageStyle> }) {
  const uri = brandIconAtWidth(brand, PixelRatio.getPixelSizeForLayoutSize(size));
  return (
    <Image
      source={{ uri }}
      recyclingKey={uri}
      style={[{ width: size, height: size }, style]}
      contentFit="contain"
      cachePolicy="memory-disk"
      transition={FADE_MS}
      accessible={false}
      accessibilityLabel=""
      aria-hidden
    />
  );
});
