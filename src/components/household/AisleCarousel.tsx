import { memo } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { getAisleSlotWidth, NARROW_TILE } from '@/components/category/aisleLayout';
import { AisleTileRow } from '@/components/category/AisleTile';
import { useAisleName } from '@/components/category/useAisleName';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { AISLE_CONFIGS, type AisleConfig } from '@/constants/aisles';

import { HouseholdIcon } from './HouseholdIcon';

type AislePress = (aisle: AisleConfig) => void;

export const AisleCarousel = memo(function AisleCarousel({ onAislePress }: { onAislePress: AislePress }) {
  return (
    <AisleTileRow>
      {AISLE_CONFIGS.map((aisle) => (
        <AisleCard key={aisle.slug} aisle={aisle} onPress={onAislePress} />
      ))}
    </AisleTileRow>
  );
});

function AisleCard({ aisle, onPress }: { aisle: AisleConfig; onPress: AislePress }) {
  const t = useTranslations('components.pages.householdAisle');
  const width = getAisleSlotWidth(useWindowDimensions().width);
  const { iconImage, iconName, iconColor, bgColor } = aisle;
  const name = useAisleName()(aisle.slug) ?? aisle.name;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('shopHeading', { name })}
      onPress={() => onPress(aisle)}
      style={({ pressed }) => [{ width }, pressed && styles.pressed]}
    >
      <View style={[styles.tile, iconImage ? styles.framed : { backgroundColor: bgColor }]}>
        {iconImage ? (
          <CachedImage
            source={iconImage}
            contentFit="contain"
            transition={150}
            showLoadingPlaceholder={false}
            style={styles.picture}
          />
        ) : (
          <HouseholdIcon iconName={iconName} size={36} strokeWidth={1.5} color={iconColor} />
        )}
      </View>
      <AppText size={width < NARROW_TILE ? 'xs' : 'sm'} numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  tile: { aspectRatio: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 10.5 },
  framed: { borderWidth: 1, borderColor: greys.line, backgroundColor: '#FFFFFF' },
  picture: { width: '80%', height: '80%' },
  name: { marginTop: 7, fontWeight: '500', textAlign: 'center' },
});
