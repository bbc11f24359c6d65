import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { Entrance } from '@/components/design-system/Entrance';
import { greys } from '@/components/design-system/greys';
import { Search } from '@/components/design-system/icons';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';

import {
  BESIDE_MASCOT,
  COLUMN_WIDTH,
  DiscountChip,
  type HeroProps,
  PRICE_RED,
  Raised,
  RISE,
  Scene,
  useFadeOut,
} from './heroParts';
import { HERO_PRODUCTS, type HeroProduct, useProductTexts } from './heroProducts';

const TYPING_MS = 70;
const HOLD_MS = 1800;

/** Queries that type themselves, each followed by what it finds. */
export function SearchHero({ active }: HeroProps) {
  const t = useTranslations('components.tutorialBottomSheet.slides.search.heroQueries');
  const [{ turn, typed }, setTyping] = useState({ turn: 0, typed: 0 });
  const product = HERO_PRODUCTS[turn % HERO_PRODUCTS.length]!;
  const query = t(product.key);
  const isComplete = typed >= query.length;

  useEffect(() => {
    if (!active) return;
    const next = isComplete ? { turn: turn + 1, typed: 0 } : { turn, typed: typed + 1 };
    const timer = setTimeout(() => setTyping(next), isComplete ? HOLD_MS : TYPING_MS);
    return () => clearTimeout(timer);
  }, [active, isComplete, turn, typed]);

  return (
    <Scene style={BESIDE_MASCOT} testID="onboarding-search-hero">
      <View style={styles.column}>
        <Raised depth={4} style={styles.bar}>
          <Search size={18} color={greys.muted} />
          <AppText size={15} allowFontScaling={false} numberOfLines={1} style={styles.query}>
            {active ? query.slice(0, typed) : query}
            <AppText size={15} style={styles.caret}>
              |
            </AppText>
          </AppText>
        </Raised>
        <View style={styles.result}>
          {(isComplete || !active) && <Result key={product.key} product={product} />}
        </View>
      </View>
    </Scene>
  );
}

function Result({ product }: { product: HeroProduct }) {
  const { name, price, discount } = useProductTexts(product);
  return (
    <Animated.View exiting={useFadeOut(150)}>
      <Entrance y={RISE} duration={260}>
        <Raised depth={4} radius={18} style={styles.card}>
          <CachedImage source={product.image} showLoadingPlaceholder={false} style={styles.photo} />
          <View style={styles.texts}>
            <AppText size={13} allowFontScaling={false} numberOfLines={1} style={styles.name}>
              {name}
            </AppText>
            <View style={styles.prices}>
              <AppText size={15} allowFontScaling={false} style={styles.price}>
                {price}
              </AppText>
              <DiscountChip label={discount} />
            </View>
          </View>
        </Raised>
      </Entrance>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  column: { width: COLUMN_WIDTH, gap: 12 },
  bar: { height: 42, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  query: { flex: 1, color: greys.ink, fontWeight: '600' },
  caret: { color: ORANGE_CTA_FACE, fontWeight: '400' },
  // Kept free, so that the bar stands still.
  result: { height: 80 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 8 },
  photo: { width: 54, height: 54 },
  texts: { flex: 1, gap: 3 },
  name: { color: greys.ink, fontWeight: '700' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 5 },
  price: { color: PRICE_RED, fontWeight: '800' },
});
