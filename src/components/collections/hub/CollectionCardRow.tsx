import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import { CollectionCard } from '@/components/search/CollectionCard';
import type { Collection } from '@korvanta/api';
import { clamp } from '@korvanta/utils/clamp';

const GAP = 12;

interface Props {
  title: string;
  collections: readonly Collection[];
  onPress: (collection: Collection) => void;
  /** One card for each swipe. */
  snaps?: boolean;
}

/** A titled row of large cards; nothing without collections. */
export function CollectionCardRow({ title, collections, onPress, snaps = false }: Props) {
  const width = clamp(useWindowDimensions().width - 64, 280, 360);
  if (collections.length === 0) return null;
  const Scroller = snaps ? SnapScroller : ScrollView;

  return (
    <>
      <SectionHeader title={title} />
      <Scroller
        horizontal
        removeClippedSubviews
        snapToInterval={snaps ? width + GAP : undefined}
        showsHorizontalScrollIndicator={false}
      >
        <View style={styles.cards}>
          {collections.map((collection) => (
            <View key={collection.slug} style={{ width }}>
              <CollectionCard
                variant="large"
                collection={collection}
                onPress={onPress}
                GradientComponent={LinearGradient}
              />
            </View>
          ))}
        </View>
      </Scroller>
    </>
  );
}

const styles = StyleSheet.create({ cards: { flexDirection: 'row', gap: GAP, paddingHorizontal: 16 } });
