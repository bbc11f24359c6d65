import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { CachedImage } from '@/components/design-system/CachedImage';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { getCollectionSurfaceBackgroundColor } from '@/lib/collections/collectionPresentation';
import type { Collection } from '@korvanta/api';

import { getCollectionSurfaceGradient } from './collectionArtwork';
import { CollectionRadialBackground } from './CollectionRadialBackground';
import { SurfaceFade, withHexAlpha } from './SurfaceFade';

const BAND_HEIGHT = 620;

interface CollectionAmbientBackgroundProps {
  selectedCollection?: Partial<Pick<Collection, 'slug' | 'image' | 'metadata'>> | null;
  scrollY: SharedValue<number>;
  /** What the artwork fades into. */
  surfaceColor?: string;
  height?: number;
  showArtwork?: boolean;
  presentation?: 'artwork' | 'colorFade' | 'solid';
  /** `fillParent` and the next option do not apply to the artwork. */
  fillParent?: boolean;
  scrollsWithContent?: boolean;
}

/** The wash behind the head of a collection or a browse page. It comes first among its siblings. */
export const CollectionAmbientBackground = memo(function CollectionAmbientBackground(
  props: CollectionAmbientBackgroundProps,
) {
  return (props.presentation ?? 'artwork') === 'artwork' ? (
    <ArtworkWash {...props} />
  ) : (
    <ColorWash {...props} />
  );
});

function ColorWash(props: CollectionAmbientBackgroundProps) {
  const {
    selectedCollection,
    scrollY,
    height = BAND_HEIGHT,
    presentation,
    fillParent,
    scrollsWithContent,
  } = props;
  const color = getCollectionSurfaceBackgroundColor(selectedCollection);
  const shift = useAnimatedStyle(() => ({
    transform: [{ translateY: scrollsWithContent ? -Math.max(0, scrollY.get()) : 0 }],
  }));
  return (
    <Animated.View style={[styles.band, fillParent ? styles.filling : { height }, shift]}>
      {presentation === 'solid' ? (
        <View
          testID="collection-ambient-solid"
          style={[StyleSheet.absoluteFill, { backgroundColor: color }]}
        />
      ) : (
        <LinearGradient colors={[color, withHexAlpha(color, '00')]} style={StyleSheet.absoluteFill} />
      )}
    </Animated.View>
  );
}

function ArtworkWash({
  selectedCollection: collection,
  scrollY,
  surfaceColor = '#FFFFFF',
  height = BAND_HEIGHT,
  showArtwork = true,
}: CollectionAmbientBackgroundProps) {
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, 160, 280], [1, 0.5, 0], 'clamp'),
  }));
  const gradient = getCollectionSurfaceGradient(collection);
  const pictured = showArtwork && !collection?.slug?.startsWith('promo_codes_') ? collection : undefined;
  const backdrop = pictured?.metadata?.backgroundImageURL;
  const artwork = pictured?.metadata?.imageURL || pictured?.image;
  if (!gradient && !backdrop && !artwork) return null;

  return (
    <Animated.View style={[styles.band, { height }, fade]}>
      {gradient && <LinearGradient {...gradient} style={styles.colors} />}
      <CollectionRadialBackground metadata={collection?.metadata} style={styles.colors} />
      <CachedImage
        source={backdrop}
        contentFit="cover"
        showLoadingPlaceholder={false}
        style={styles.backdrop}
      />
      <CachedImage source={artwork} showLoadingPlaceholder={false} style={styles.artwork} />
      <SurfaceFade color={surfaceColor} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  filling: { bottom: 0 },
  colors: { ...StyleSheet.absoluteFill, opacity: 0.6 },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.22 },
  artwork: { position: 'absolute', top: -20, right: 4, width: 154, height: 154, opacity: 0.48 },
});
