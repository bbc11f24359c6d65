import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { greys } from '@/components/design-system/greys';

import { BrandIcon } from './BrandIcon';

export const BRAND_TILE_SURFACE = '#FFFFFF';
export const BRAND_TILE_BORDER = greys.line;

interface Props {
  brandName?: string | null;
  slug?: string | null;
  category?: string | null;
  size?: number;
  /** In a white box; otherwise the logo's white takes the colour of what lies beneath. */
  framed?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A brand's logo in a square. It is never read out. */
export const BrandTile = memo(function BrandTile({
  brandName,
  slug,
  category,
  size = 44,
  framed,
  style,
}: Props) {
  const padding = framed ? Math.round(size * 0.06) : 0;
  const look = framed ? [styles.framed, { borderRadius: Math.round(size * 0.32) }] : styles.blended;
  return (
    <View aria-hidden style={[styles.tile, { width: size, height: size }, look, style]}>
      <BrandIcon slug={slug} brand_name={brandName} category={category} size={size - 2 * padding} />
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  framed: {
    backgroundColor: BRAND_TILE_SURFACE,
    borderColor: BRAND_TILE_BORDER,
    borderWidth: StyleSheet.hairlineWidth,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  blended: { mixBlendMode: 'multiply' },
});
