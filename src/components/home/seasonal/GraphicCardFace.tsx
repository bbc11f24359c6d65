import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { CollectionRadialBackground } from '@/components/collections/CollectionRadialBackground';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { triggerSelection } from '@/lib/platform/haptics';
import { seasonalName } from '@/lib/seasonal/cardContent';
import type { Collection, CollectionGraphic } from '@korvanta/api';
import { resolveGraphicAltText, resolveGraphicImageURL } from '@korvanta/collections/seasonalRules';

import { CountdownBadge } from './CountdownBadge';
import type { PictureTurn } from './usePictureTurn';

interface Props {
  category: Collection;
  graphic: CollectionGraphic;
  onPress: () => void;
  /** Said after the hint that all these cards have. */
  hint?: string;
  pictureTurn?: PictureTurn;
  /** Size and corners. */
  style: StyleProp<ViewStyle>;
  /** Lies over the picture, under the words. */
  children?: ReactNode;
}

/** A collection's designed picture with its title, its invitation and the time to its draw. */
export function GraphicCardFace({ category, graphic, onPress, hint = '', pictureTurn, ...card }: Props) {
  const t = useTranslations('components.seasonalGraphicCard');
  const locale = useLocale();
  const { metadata } = category;
  const image = resolveGraphicImageURL(graphic, locale);
  const name = graphic.title || seasonalName(category);
  const color = graphic.textColor || '#fff';
  const backgroundColor =
    metadata?.seasonalLinearGradientConfig?.stops?.[0]?.color || metadata?.color || '#fff';

  return (
    <View testID={`seasonal-graphic-${category.slug}`} style={[styles.card, { backgroundColor }, card.style]}>
      <CollectionRadialBackground metadata={metadata} />
      {!!image && pictureTurn !== null && (
        <CachedImage
          source={image}
          priority={pictureTurn}
          contentFit="cover"
          cachePolicy="memory-disk"
          showLoadingPlaceholder={false}
          accessibilityLabel={resolveGraphicAltText(graphic, locale) || name}
          style={StyleSheet.absoluteFill}
        />
      )}
      {card.children}
      <Pressable
        role="button"
        aria-label={`Shop all ${name} deals`}
        accessibilityHint={`Browse all deals in the ${name} category${hint}`}
        onPress={() => {
          triggerSelection();
          onPress();
        }}
        style={StyleSheet.absoluteFill}
      />
      {!!graphic.title && (
        <View style={styles.untouched}>
          <AppText role="heading" aria-label={`${name} deals`} size="3xl" style={[styles.title, { color }]}>
            {graphic.title}
          </AppText>
        </View>
      )}
      <View style={styles.bottom}>
        {!!graphic.showShopButton && (
          <View aria-hidden style={styles.untouched}>
            <AppText style={[styles.shop, { color }]}>{`${t('shopNow')} →`}</AppText>
          </View>
        )}
        {metadata?.giveaway && <CountdownBadge {...metadata.giveaway} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, overflow: 'hidden' },
  untouched: { pointerEvents: 'none' },
  title: { fontWeight: '700' },
  shop: { fontWeight: '600' },
  bottom: {
    marginTop: 'auto',
    flexDirection: 'row',
    flexWrap: 'wrap-reverse',
    alignItems: 'center',
    gap: 7,
    pointerEvents: 'box-none',
  },
});
