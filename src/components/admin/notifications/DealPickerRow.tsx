import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { Check } from '@/components/design-system/icons';
import type { DealRow } from '@/lib/admin/testNotifications';

import { look, TONES } from '../parts/look';

interface Props {
  deal: DealRow;
  position: number;
  checked: boolean;
  onPress: () => void;
}

export function DealPickerRow({ deal, position, checked, onPress }: Props) {
  return (
    <AppPressable
      accessibilityRole="radio"
      accessibilityState={{ checked }}
      onPress={onPress}
      style={[look.line, styles.row, checked && styles.checked]}
    >
      <AppText style={[look.code, styles.position]}>#{position}</AppText>
      {deal.image ? (
        <CachedImage source={deal.image} recycleKey={deal.hash} contentFit="contain" style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.blank]} />
      )}
      <View style={look.grow}>
        <AppText size="sm" numberOfLines={2} style={styles.title}>
          {deal.title}
        </AppText>
        <AppText style={look.code}>{deal.asin || '—'}</AppText>
      </View>
      {checked && <Check size={18} color={TONES.blue.dot} />}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: '#FFFFFF' },
  checked: { backgroundColor: TONES.blue.ground },
  position: { width: 26 },
  picture: { width: 44, height: 44, borderRadius: 8 },
  blank: { backgroundColor: greys.line },
  title: { color: greys.ink },
});
