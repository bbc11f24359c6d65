import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { Collection } from '@korvanta/api';
import { cleanPromoCollectionTitle, getPromoCollectionImage } from '@korvanta/collections/promoCollections';

const GREENS = ['#ECFDF5', '#D1FAE5'];

interface Props {
  collections: readonly Collection[];
  onSelect: (collection: Collection) => void;
}

/** A tall card for each category. */
export function PromoCategoryCarousel({ collections, onSelect }: Props) {
  if (collections.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {collections.map((collection) => (
        <CategoryCard key={collection.slug} collection={collection} onSelect={onSelect} />
      ))}
    </ScrollView>
  );
}

/** Its picture carries its name. Without one, or where that is lost, the name is written. */
function CategoryCard({ collection, onSelect }: { collection: Collection } & Pick<Props, 'onSelect'>) {
  const [isPictureLost, setIsPictureLost] = useState(false);
  const title = cleanPromoCollectionTitle(collection.title);
  const image = getPromoCollectionImage(collection);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={() => onSelect(collection)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {image && !isPictureLost ? (
        <CachedImage
          source={image}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onError={() => setIsPictureLost(true)}
        />
      ) : (
        <LinearGradient colors={GREENS} style={styles.plain}>
          <AppText style={styles.title}>{title}</AppText>
        </LinearGradient>
      )}
    </Pressable>
  );
}

export function PromoCategoryPlaceholders() {
  return (
    <View style={[styles.row, styles.placeholders]}>
      {[0, 1, 2].map((place) => (
        <View key={place} style={styles.card} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 256, gap: 12, paddingHorizontal: 14 },
  placeholders: { flexDirection: 'row', overflow: 'hidden' },
  card: { width: 138, height: 252, borderRadius: 18, backgroundColor: greys.line, overflow: 'hidden' },
  pressed: { opacity: 0.9, transform: [{ scale: 0.98 }] },
  plain: { flex: 1, justifyContent: 'center', padding: 10.5 },
  title: { textAlign: 'center', fontWeight: '700', color: '#065F46' },
});
