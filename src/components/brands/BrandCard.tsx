import { Pressable, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { isColorDark } from '@/components/design-system/colors';
import { greys } from '@/components/design-system/greys';

interface Props {
  brandName: string;
  onPress: () => void;
  color?: string;
}

/** A brand's name on its colour, a third of a row wide. */
export function BrandCard({ brandName, onPress, color = greys.hint }: Props) {
  const t = useTranslations('components.brandsQuickList');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('viewBrandDeals', { brandName })}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, { backgroundColor: color }, pressed && styles.pressed]}
    >
      <AppText
        size="sm"
        numberOfLines={2}
        style={[styles.name, { color: isColorDark(color, 0.65) ? '#FFFFFF' : greys.ink }]}
      >
        {brandName}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { width: '33.333%', height: 84, justifyContent: 'center', padding: 7, borderRadius: 14 },
  pressed: { opacity: 0.7 },
  name: { textAlign: 'center', fontWeight: '600' },
});
