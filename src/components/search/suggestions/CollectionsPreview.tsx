import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import { Grid2x2 } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import type { Collection } from '@korvanta/api';

import { COLLECTION_CARD_ASPECT_RATIO, COLLECTION_CARD_RADIUS, CollectionCard } from '../CollectionCard';
import { discoveryStyles as look, Entry, SectionTitle } from './discoveryParts';

const COLLECTIONS_HEADER_DELAY_MS = 100;
const COLLECTIONS_CONTENT_BASE_DELAY_MS = 120;

const PULSE = {
  animationName: { from: { opacity: 0.4 }, to: { opacity: 1 } },
  animationDuration: 900,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

interface Props {
  collections: readonly Collection[];
  isLoadingCollections: boolean;
  onCollectionPress: (collection: Collection) => void;
}

/** Collections as a titled grid; nothing where there are none. */
export function CollectionsPreview({ collections, isLoadingCollections, onCollectionPress }: Props) {
  const t = useTranslations('components.layout.searchDiscovery');
  const reducedMotion = useReducedMotion();
  if (!isLoadingCollections && collections.length === 0) return null;
  return (
    <View style={[look.section, look.ruled]}>
      <Entry delayMs={COLLECTIONS_HEADER_DELAY_MS}>
        <SectionTitle icon={<Grid2x2 size={16} color={greys.muted} />} title={t('categories')} />
      </Entry>
      {isLoadingCollections ? (
        <CollectionPlaceholders pulses={!reducedMotion} />
      ) : (
        <View style={look.grid}>
          {collections.map((collection, index) => (
            <Entry
              key={collection.slug}
              delayMs={COLLECTIONS_CONTENT_BASE_DELAY_MS}
              index={index}
              style={look.cell}
            >
              <CollectionCard
                collection={collection}
                onPress={onCollectionPress}
                GradientComponent={LinearGradient}
              />
            </Entry>
          ))}
        </View>
      )}
    </View>
  );
}

export function CollectionPlaceholders({ pulses = false }: { pulses?: boolean }) {
  return (
    <View style={look.grid}>
      {Array.from({ length: 4 }, (_, index) => (
        <View key={index} style={look.cell}>
          <Animated.View style={[styles.placeholder, pulses && PULSE]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: {
    aspectRatio: COLLECTION_CARD_ASPECT_RATIO,
    marginBottom: 7,
    borderRadius: COLLECTION_CARD_RADIUS,
    backgroundColor: greys.fill,
  },
});
