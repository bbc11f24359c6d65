import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { RANK_BADGE_THEMES, RankMedal } from '@/components/deal-card/RankMedal';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { Entrance } from '@/components/design-system/Entrance';
import { greys } from '@/components/design-system/greys';

import { DiscountChip, type HeroProps, HeroSparks, PRICE_RED, Raised, RISE, Scene } from './heroParts';
import { HERO_PRODUCTS, useProductTexts } from './heroProducts';
import { useFloat } from '../shared/useFloat';

const SLOT_WIDTH = 104;
const [EARBUDS, AIR_FRYER, SHEETS] = HERO_PRODUCTS;

/** In the order of drawing: the winner lies over its neighbours. */
const TILES = [
  { product: EARBUDS, rank: 2, x: -SLOT_WIDTH, y: 14, turn: -6, scale: 0.92 },
  { product: SHEETS, rank: 3, x: SLOT_WIDTH, y: 14, turn: 6, scale: 0.92 },
  { product: AIR_FRYER, rank: 1, x: 0, y: 0, turn: 0, scale: 1 },
] as const;

/** A podium of three deals. */
export function TopDealsHero({ active }: HeroProps) {
  const t = useTranslations('components.tutorialBottomSheet.slides.features');
  return (
    <Scene style={styles.scene} testID="onboarding-top-deals-hero">
      <HeroSparks style={styles.leftSparks} />
      <HeroSparks style={styles.rightSparks} />
      <Entrance scale={0} duration={260} delay={60} style={styles.label}>
        <Raised tone="orange" depth={3} style={styles.pill}>
          <AppText size={17} allowFontScaling={false} style={styles.pillText}>
            {t('heroLabel')}
          </AppText>
        </Raised>
      </Entrance>
      <View style={styles.tiles}>
        {TILES.map((tile, order) => (
          <Entrance
            key={tile.rank}
            y={RISE}
            duration={320}
            delay={120 + 90 * order}
            style={[styles.slot, { left: tile.x }]}
          >
            <DealTile {...tile} bobs={active && tile.rank === 1} />
          </Entrance>
        ))}
      </View>
    </Scene>
  );
}

function DealTile({ product, rank, y, turn, scale, bobs }: (typeof TILES)[number] & { bobs: boolean }) {
  const { name, price, listPrice, discount } = useProductTexts(product);
  const bob = useFloat(bobs, { height: 4, legMs: 1400, delayMs: 300, turn });
  return (
    <View style={{ transformOrigin: 'top', transform: [{ translateY: y }, { scale }] }}>
      <Animated.View style={bob}>
        <Raised depth={4} radius={18} style={styles.card}>
          <CachedImage source={product.image} showLoadingPlaceholder={false} style={styles.photo} />
          <AppText size={11} allowFontScaling={false} numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <View style={styles.prices}>
            <AppText size={13} allowFontScaling={false} style={styles.price}>
              {price}
            </AppText>
            <AppText size={9} allowFontScaling={false} style={styles.listPrice}>
              {listPrice}
            </AppText>
          </View>
          <DiscountChip label={discount} />
        </Raised>
        <View style={styles.medal}>
          <RankMedal rank={rank} theme={RANK_BADGE_THEMES[rank]} />
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { alignItems: 'center' },
  leftSparks: { top: 6, left: 70, transform: [{ scaleX: -1 }] },
  rightSparks: { top: 6, right: 70 },
  label: { marginTop: 4, zIndex: 1 },
  pill: { paddingHorizontal: 16, paddingVertical: 4 },
  pillText: { color: '#FFFFFF', fontWeight: '800', lineHeight: 21, letterSpacing: -0.3 },
  tiles: { width: SLOT_WIDTH, height: 150, marginTop: 6 },
  slot: { position: 'absolute', width: SLOT_WIDTH },
  card: { alignItems: 'center', gap: 3, paddingHorizontal: 3, paddingVertical: 6 },
  photo: { width: 70, height: 62 },
  name: { color: greys.ink, fontWeight: '700', lineHeight: 14 },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: 3 },
  price: { color: PRICE_RED, fontWeight: '800', lineHeight: 16 },
  listPrice: { color: greys.muted, lineHeight: 12, textDecorationLine: 'line-through' },
  medal: { position: 'absolute', top: -6, left: -4 },
});
