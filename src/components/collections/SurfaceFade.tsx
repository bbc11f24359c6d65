import { StyleSheet } from 'react-native';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { normalizeHex } from '@/lib/collections/collectionAppearance';

const LOCATIONS = [0, 0.32, 0.58, 0.72, 1];

/** A colour that is not written as "#rgb" or "#rrggbb" keeps its own opacity. */
export function withHexAlpha(color: string, alpha: string): string {
  const hex = normalizeHex(color);
  return hex ? hex + alpha : color;
}

/** Lets a wash at the top of a page end in the page's own colour. */
export function SurfaceFade({ color }: { color: string }) {
  const veils = ['38', '00', 'B8'].map((alpha) => withHexAlpha(color, alpha));
  return (
    <LinearGradient colors={[...veils, color, color]} locations={LOCATIONS} style={StyleSheet.absoluteFill} />
  );
}
