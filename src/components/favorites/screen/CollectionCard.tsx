import { memo } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';

import { getCollectionArtwork } from '@/components/collections/collectionArtwork';
import { CollectionRadialBackground } from '@/components/collections/CollectionRadialBackground';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { Collection } from '@korvanta/api';

const TITLE_POINTS = { xl: 20, lg: 18, base: 16, sm: 14 };

interface CollectionCardProps {
  collection: Collection;
  onPress: (collection: Collection) => void;
  variant?: 'small' | 'large';
  fullWidth?: boolean;
}

const smallTitleSize = ({ length }: string) => (length <= 12 ? 'lg' : length <= 18 ? 'base' : 'sm');
const smallImageSide = (windowWidth: number) => (windowWidth < 375 ? 52 : windowWidth < 400 ? 56 : 60);

/** A followed collection or subcategory, on its gradient. */
export const CollectionCard = memo(function CollectionCard({
  collection,
  onPress,
  variant = 'small',
  fullWidth = false,
}: CollectionCardProps) {
  const { width } = useWindowDimensions();
  const { image, gradient } = getCollectionArtwork(collection);
  const backdrop = collection.metadata?.backgroundImageURL;
  const title = (collection.alternativeTitle || collection.title).replace(/\r?\n/g, ' ');
  const size = variant === 'large' ? 'xl' : smallTitleSize(title);
  const side = variant === 'large' ? 96 : smallImageSide(width);

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={() => onPress(collection)}
      style={({ pressed }) => [
        styles.card,
        styles[variant],
        fullWidth && styles.fullWidth,
        pressed && styles.pressed,
      ]}
    >
      <LinearGradient {...gradient} style={StyleSheet.absoluteFill} />
      <CollectionRadialBackground metadata={collection.metadata} />
      {!!backdrop && (
        <CachedImage
          source={backdrop}
          contentFit="cover"
          showLoadingPlaceholder={false}
          style={styles.backdrop}
        />
      )}
      <AppText
        size={size}
        numberOfLines={2}
        style={[styles.title, { lineHeight: 1.25 * TITLE_POINTS[size] }]}
      >
        {title}
      </AppText>
      {!!image && (
        <CachedImage
          source={image}
          contentFit="contain"
          showLoadingPlaceholder={false}
          style={{ width: side, height: side }}
        />
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 4,
    paddingLeft: 16,
    paddingRight: 12,
    borderRadius: 22,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  small: { height: 86 },
  large: { height: 104 },
  fullWidth: { alignSelf: 'stretch' },
  pressed: { opacity: 0.85 },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  title: { flex: 1, paddingRight: 12, fontWeight: '700', color: '#FFFFFF' },
});
