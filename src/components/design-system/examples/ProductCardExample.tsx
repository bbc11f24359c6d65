/*
 * Renders one fixture product in each listed card preset, with no request for live deals. A table
 * pairs each preset with its label and with the changes that the product needs for it. Above the
 * cards, the editorials button appears twice, with a full editorial and with a sparse one.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ProductCard } from '@/components/deal-card/ProductCard';
import { getProductCardPresetWidth, type ProductCardPreset } from '@/components/deal-card/productCardPresets';
import { ProductEditorialsButton } from '@/components/deal-slide/ProductEditorialsButton';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { doNothing, ExampleColumn, SAMPLE_PROMO_CODE } from './exampleParts';
import { productEditorialFixture, productFixture } from './fixtures';

const COUNTDOWN_MS = 45 * 60_000;

/**
 * The second editorial has no cover or author. It needs an id of its own, because the ids serve as
 * keys below.
 */
const EDITORIALS = [
  productEditorialFixture,
  { ...productEditorialFixture, id: 'editorial-no-cover', cover_image: undefined, author: undefined },
];

export default function ProductCardExample() {
  const t = useTranslations('native.designSystem');
  const { width } = useWindowDimensions();
  // Fixed at mount, so that a new render, for instance after the window changes width, does not
  // restart the 45 minutes.
  const [endsAt] = useState(() => new Date(Date.now() + COUNTDOWN_MS).toISOString());
  // The changes are spread over the fixture, so they win over its fields; presets without any show
  // it as it is. The countdown needs an end in the future, which a constant fixture could not
  // keep.
  const cards: [ProductCardPreset, label: string, changes?: Partial<ProductDeal>][] = [
    ['grid', t('productCardPresetGrid')],
    ['saved-grid', t('productCardPresetSaved')],
    ['carousel', t('productCardPresetCarousel')],
    ['home-carousel', t('productCardPresetHome')],
    [
      'promo-carousel',
      t('productCardPresetPromo'),
      { codes: [SAMPLE_PROMO_CODE], promo_code: SAMPLE_PROMO_CODE },
    ],
    ['ranked-carousel', t('productCardPresetRanked')],
    ['countdown-carousel', t('productCardPresetCountdown'), { expired_at: endsAt }],
    ['similar', t('productCardPresetSimilar'), { size: t('productCardSizeExample') }],
  ];
  // Only the ranked preset gets a rank. The label goes to the wrapping group, so it is read out
  // and not seen.
  return (
    <ExampleColumn>
      {EDITORIALS.map((editorial) => (
        <ProductEditorialsButton key={editorial.id} deal={{ ...productFixture, editorials: [editorial] }} />
      ))}
      {cards.map(([preset, label, changes]) => (
        <View
          key={preset}
          role="group"
          accessibilityLabel={label}
          testID={`product-card-example-${preset}`}
          style={styles.card}
        >
          <ProductCard
            deal={{ ...productFixture, ...changes }}
            preset={preset}
            rank={preset === 'ranked-carousel' ? 1 : undefined}
            width={getProductCardPresetWidth(preset, width)}
            onPress={doNothing}
          />
        </View>
      ))}
    </ExampleColumn>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center' } });
