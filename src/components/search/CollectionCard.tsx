import type { ComponentType } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { getCollectionArtwork } from '@/components/collections/collectionArtwork';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { shadeHex } from '@/components/design-system/colors';
import type { LinearGradientProps } from '@/components/design-system/LinearGradient';
import { TABLET_BREAKPOINT } from '@/components/design-system/useIsTablet';
import { getCollectionDisplayTitle } from '@/lib/collections/collectionPresentation';
import type { Collection } from '@korvanta/api';

export const COLLECTION_CARD_RADIUS = 20;
export const COLLECTION_CARD_ASPECT_RATIO = 16 / 9;

const DEPTH = 4;
const LARGE_HEIGHT = 104;
/** In a narrower window the larger titles would break within their words. */
const NARROW_BELOW = 375;
/** As tight as leaves the letters their tails. */
const LINE_HEIGHTS = { sm: 17.5, base: 19, lg: 21, xl: 25 };

interface CollectionCardProps {
  collection: Collection;
  onPress: (collection: Collection) => void;
  variant?: 'small' | 'large';
  /** Without it the face is flat. */
  GradientComponent?: ComponentType<LinearGradientProps>;
}

/** The longer a title, the smaller its letters and its picture. */
function titleTier(title: string, isLarge: boolean, windowWidth: number) {
  const longestWord = Math.max(...title.split(/\s+/).map((word) => word.length));
  if (isLarge || windowWidth >= TABLET_BREAKPOINT) return { size: 'xl', pictureWidth: '52%' } as const;
  if (windowWidth < NARROW_BELOW) return { size: 'sm', pictureWidth: '38%' } as const;
  if (longestWord <= 5 && title.length <= 10) return { size: 'lg', pictureWidth: '52%' } as const;
  if (longestWord <= 7 && title.length <= 16) return { size: 'base', pictureWidth: '52%' } as const;
  return { size: 'sm', pictureWidth: '42%' } as const;
}

function depthColor(colors: string[]): string {
  const last = colors.filter((color) => /^#[\da-f]{6}$/i.test(color)).at(-1);
  return last ? shadeHex(last, 0.68) : 'rgba(0,0,0,0.35)';
}

/** A collection as a tile that sinks in while it is pressed. */
export function CollectionCard({
  collection,
  onPress,
  variant = 'small',
  GradientComponent,
}: CollectionCardProps) {
  const { image, gradient } = getCollectionArtwork(collection);
  const backdrop = collection.metadata?.backgroundImageURL;
  const title = getCollectionDisplayTitle(collection);
  const isLarge = variant === 'large';
  const { size, pictureWidth } = titleTier(title, isLarge, useWindowDimensions().width);
  const picture = { recycleKey: collection.slug, showLoadingPlaceholder: false };

  const content = (
    <>
      {!!backdrop && (
        <CachedImage {...picture} source={backdrop} contentFit="cover" style={styles.backdrop} />
      )}
      <View style={styles.titleZone}>
        <AppText
          size={size}
          numberOfLines={isLarge ? 2 : 3}
          adjustsFontSizeToFit
          minimumFontScale={0.85}
          style={[styles.title, { lineHeight: LINE_HEIGHTS[size] }]}
        >
          {title}
        </AppText>
      </View>
      {!!image && (
        <CachedImage
          {...picture}
          source={image}
          style={{ width: pictureWidth, maxWidth: isLarge ? LARGE_HEIGHT : 116 }}
        />
      )}
    </>
  );

  return (
    <View style={styles.card}>
      <View style={[styles.depth, { backgroundColor: depthColor(gradient.colors) }]} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        onPress={() => onPress(collection)}
        style={({ pressed }) => [styles.face, styles[variant], pressed && styles.sunk]}
      >
        {GradientComponent ? (
          <GradientComponent {...gradient} style={styles.fill}>
            {content}
          </GradientComponent>
        ) : (
          <View style={[styles.fill, { backgroundColor: gradient.colors[0] }]}>{content}</View>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: DEPTH, marginBottom: 7 },
  depth: {
    ...StyleSheet.absoluteFill,
    top: DEPTH,
    borderRadius: COLLECTION_CARD_RADIUS,
    pointerEvents: 'none',
  },
  face: { borderRadius: COLLECTION_CARD_RADIUS, overflow: 'hidden' },
  small: { aspectRatio: COLLECTION_CARD_ASPECT_RATIO },
  large: { height: LARGE_HEIGHT },
  sunk: { transform: [{ translateY: DEPTH }] },
  fill: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  titleZone: { flex: 1, justifyContent: 'center', paddingLeft: 14, paddingRight: 3.5 },
  title: { fontWeight: '700', color: '#fff' },
});
