import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { useNewPlace } from '@/hooks/useNewPlace';
import type { MyBadge } from '@korvanta/user-badges';

import { BadgeMedallion, MEDALLION_SIZES } from '../BadgeMedallion';
import { FilledStar } from '../FilledStar';
import { GAME_COLORS } from '../gameColors';

interface Props {
  picks: (MyBadge | undefined)[];
  onRemove: (id: string) => void;
}

export function ShowcaseSlots({ picks, onRemove }: Props) {
  useNewPlace(picks.filter(Boolean).length);
  return (
    <View style={styles.slots} testID="badge-picker-slots">
      {picks.map((badge, index) => (
        <Slot key={index} badge={badge} position={index + 1} onRemove={onRemove} />
      ))}
    </View>
  );
}

function Slot({
  badge,
  position,
  onRemove,
}: { badge?: MyBadge; position: number } & Pick<Props, 'onRemove'>) {
  const t = useTranslations('components.profile.badges.picker');
  const isFeatured = position === 1;
  const size = isFeatured ? 'md' : 'badge';
  const { coin } = MEDALLION_SIZES[size];
  const slot = {
    style: [styles.slot, isFeatured && styles.featured],
    testID: `badge-picker-slot-${position}`,
  };
  const caption = (
    <View style={styles.caption}>
      {isFeatured && <FilledStar size={10} color={GAME_COLORS.primary} />}
      <AppText size={11} numberOfLines={1} style={styles.text}>
        {isFeatured ? t('featuredSlot') : `#${position}`}
      </AppText>
    </View>
  );
  return badge ? (
    <Pressable
      {...slot}
      accessibilityRole="button"
      accessibilityLabel={t('slotA11y', { position, name: badge.name })}
      onPress={() => onRemove(badge.id)}
    >
      <BadgeMedallion badge={badge} size={size} />
      {caption}
    </Pressable>
  ) : (
    <View {...slot} accessible role="group" aria-label={t('emptySlotA11y', { position })}>
      <View style={[styles.circle, { width: coin, height: coin }]}>
        <AppText size="sm" style={styles.text}>
          {position}
        </AppText>
      </View>
      {caption}
    </View>
  );
}

const styles = StyleSheet.create({
  slots: { flexDirection: 'row', gap: 8 },
  slot: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 4,
    paddingVertical: 10,
    borderWidth: 1.5,
    borderColor: greys.line,
    borderRadius: 16,
  },
  featured: { flex: 1.5, borderColor: '#FDBA74', backgroundColor: tints.faintOrange },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: greys.outline,
    borderRadius: 999,
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 3, maxWidth: '100%' },
  text: { flexShrink: 1, fontWeight: '700', color: GAME_COLORS.muted },
});
