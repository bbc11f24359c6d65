import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import {
  HOUSEHOLD_FEATURED_DEFAULT_GRADIENT,
  HOUSEHOLD_FEATURED_DEFAULT_IMAGE_URL,
} from '@/constants/householdFeatured';

interface Props {
  onPress: () => void;
  imageURL?: string;
  linearGradient?: readonly [string, string];
}

/** A way into the household section. */
export const HouseholdCard = memo(function HouseholdCard({
  onPress,
  imageURL = HOUSEHOLD_FEATURED_DEFAULT_IMAGE_URL,
  linearGradient = HOUSEHOLD_FEATURED_DEFAULT_GRADIENT,
}: Props) {
  const t = useTranslations('components.household');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('browseAriaLabel')}
      onPress={onPress}
      style={styles.card}
    >
      <LinearGradient colors={linearGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.face}>
        <AppText size="xl" style={styles.label}>
          {t('label')}
        </AppText>
        <CachedImage source={imageURL} contentFit="contain" style={styles.picture} />
      </LinearGradient>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: { height: 104, margin: 4, borderRadius: 10.5, overflow: 'hidden' },
  face: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 12 },
  label: { flex: 1, lineHeight: 25, fontWeight: '700', color: '#FFFFFF' },
  picture: { width: 96, height: 96 },
});
