import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { backgroundImage } from '@/components/design-system/backgroundImage';
import {
  getCollectionBrowseBackground,
  getCollectionRadialBackground,
} from '@/lib/collections/collectionAppearance';
import type { CollectionMetadata } from '@korvanta/api';

interface Props {
  metadata?: CollectionMetadata | null;
  /** Paints a glow for every collection, not only for those that ask for one. */
  standardized?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A collection's glow, filling its parent. */
export function CollectionRadialBackground({ metadata, standardized = false, style }: Props) {
  const css = standardized
    ? getCollectionBrowseBackground(metadata)
    : getCollectionRadialBackground(metadata);
  if (!css) return null;
  return <View aria-hidden style={[StyleSheet.absoluteFill, styles.glow, backgroundImage(css), style]} />;
}

const styles = StyleSheet.create({ glow: { pointerEvents: 'none' } });
