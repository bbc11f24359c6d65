import { useQuery } from '@tanstack/react-query';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { getCollectionArtwork, selectLoopCollections } from '@/components/collections/collectionArtwork';
import { CollectionRadialBackground } from '@/components/collections/CollectionRadialBackground';
import { centerWeight, loopDistance } from '@/components/collections/loopPlacement';
import { useLoopPhase } from '@/components/collections/useLoopPhase';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { ShoppingBag } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { browsedCollectionsQuery } from '@/lib/collections/collectionsQuery';
import { triggerSelection } from '@/lib/platform/haptics';
import type { Collection } from '@korvanta/api';

import { RAIL_CARD_FRAME, RAIL_CARD_WIDTH } from './railLayout';
import { useIsPlaying } from './useIsPlaying';

const CIRCLE_STEP = 76.5;
const CIRCLE_SIZE = 101.15;
const FADE = {
  colors: ['rgba(255,255,255,0.05)', 'rgba(255,255,255,0.35)', '#FFFFFF'],
  locations: [0, 0.4, 1],
};

interface Props {
  height: number;
  railOffset: number;
  /** Lend their artwork until the card's own have come. */
  fallbackCollections: readonly Collection[];
  onPress: () => void;
}

/** The rail's last card: circles of collections glide by, and a press opens them all. */
export function ViewAllCollectionsCard({ height, railOffset, fallbackCollections, onPress }: Props) {
  const t = useTranslations('components');
  const { data: collections } = useQuery(browsedCollectionsQuery(useSelectedMarket()));
  const circles = selectLoopCollections(collections?.length ? collections : fallbackCollections);
  const count = circles.length;
  const phase = useLoopPhase(2, count, useIsPlaying({ railOffset, width: RAIL_CARD_WIDTH, height }));

  return (
    <View style={[styles.card, { height }]}>
      <Pressable
        role="button"
        aria-label={t('seasonalProducts.a11y.viewAllLabel')}
        accessibilityHint={t('seasonalProducts.a11y.viewAllHint')}
        testID="view-all-collections-card"
        onPress={() => {
          triggerSelection();
          onPress();
        }}
        style={StyleSheet.absoluteFill}
      />
      <View aria-hidden style={styles.glows}>
        {circles.map((collection, index) => (
          <CollectionGlow key={index} collection={collection} index={index} count={count} phase={phase} />
        ))}
        <LinearGradient {...FADE} style={StyleSheet.absoluteFill} />
      </View>
      <View aria-hidden style={styles.circles}>
        {circles.map((collection, index) => (
          <CollectionCircle key={index} collection={collection} index={index} count={count} phase={phase} />
        ))}
        {count === 0 && (
          <View style={[styles.circle, styles.lone]}>
            <ShoppingBag size={40} color={tints.orange} />
          </View>
        )}
      </View>
      <View style={styles.footer}>
        <View aria-hidden style={styles.words}>
          <AppText size="xl" style={styles.title}>
            {t('seasonalProducts.viewAllCollections')}
          </AppText>
        </View>
        <View>
          <PrimaryAction
            label={t('collectionCTAItem.viewAll')}
            variant="orange"
            size="small"
            onPress={onPress}
            testID="view-all-collections-action"
          />
        </View>
      </View>
    </View>
  );
}

interface RingPlace {
  collection: Collection;
  index: number;
  count: number;
  phase: SharedValue<number>;
}

const Colors = ({ collection }: { collection: Collection }) => (
  <>
    <LinearGradient {...getCollectionArtwork(collection).gradient} style={StyleSheet.absoluteFill} />
    <CollectionRadialBackground metadata={collection.metadata} />
  </>
);

function CollectionGlow({ collection, index, count, phase }: RingPlace) {
  const glow = useAnimatedStyle(() => ({
    opacity: 0.5 * centerWeight(loopDistance(index, phase.get(), count)),
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, glow]}>
      <Colors collection={collection} />
    </Animated.View>
  );
}

function CollectionCircle({ collection, index, count, phase }: RingPlace) {
  const gliding = useAnimatedStyle(() => {
    const distance = loopDistance(index, phase.get(), count);
    const weight = centerWeight(distance);
    return {
      zIndex: Math.round(100 * weight),
      transform: [{ translateX: distance * CIRCLE_STEP }, { scale: 0.74 + 0.26 * weight }],
    };
  });
  return (
    <Animated.View testID="view-all-collections-circle" style={[styles.circle, gliding]}>
      <Colors collection={collection} />
      <CachedImage
        source={getCollectionArtwork(collection).image}
        contentFit="contain"
        showLoadingPlaceholder={false}
        accessible={false}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { ...RAIL_CARD_FRAME, width: RAIL_CARD_WIDTH, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  glows: { height: '39%', pointerEvents: 'none' },
  circles: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '25.5%',
    height: CIRCLE_SIZE,
    pointerEvents: 'none',
  },
  circle: {
    position: 'absolute',
    left: (RAIL_CARD_WIDTH - CIRCLE_SIZE) / 2,
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    borderWidth: 4.25,
    borderColor: '#FFFFFF',
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  lone: { alignItems: 'center', justifyContent: 'center', backgroundColor: tints.paleOrange },
  footer: {
    ...StyleSheet.absoluteFill,
    top: '61.5%',
    alignItems: 'center',
    gap: 10,
    pointerEvents: 'box-none',
  },
  words: { maxWidth: 180, pointerEvents: 'none' },
  title: { fontWeight: '700', textAlign: 'center', color: greys.ink },
});
