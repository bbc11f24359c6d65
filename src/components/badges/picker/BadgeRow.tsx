import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Star } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { isEarned, MAX_DISPLAY_BADGES, type MyBadge } from '@korvanta/user-badges';

import { BadgeMedallion } from '../BadgeMedallion';
import { GAME_COLORS } from '../gameColors';
import { GameProgressBar } from '../GameProgressBar';
import { TierPill } from '../TierPill';

interface Props {
  badge: MyBadge;
  selection: readonly string[];
  onToggle: (id: string) => void;
  onFeature: (id: string) => void;
}

const PROGRESS_COLORS = [GAME_COLORS.primary, '#FDBA74'];

export function BadgeRow({ badge, selection, onToggle, onFeature }: Props) {
  const t = useTranslations('components.profile.badges');
  const { id, name, description, tier, count, nextThreshold } = badge;
  const earned = isEarned(badge);
  const position = selection.indexOf(id) + 1;
  const checked = position > 0;
  const disabled = !earned || (!checked && selection.length >= MAX_DISPLAY_BADGES);

  return (
    <View style={[styles.row, checked && styles.selected, disabled && styles.disabled]}>
      {/* Under the content, so that "Feature" is a control beside it and not within it. */}
      <AppPressable
        accessibilityRole="checkbox"
        accessibilityLabel={checked ? t('picker.positionA11y', { name, position }) : name}
        accessibilityState={{ checked, disabled }}
        disabled={disabled}
        onPress={() => onToggle(id)}
        style={styles.pressArea}
        testID={`badge-picker-row-${id}`}
      />
      <View style={styles.content}>
        <BadgeMedallion badge={badge} locked={!earned} />
        <View style={styles.texts}>
          <View style={styles.nameLine}>
            <AppText size="sm" style={styles.name}>
              {name}
            </AppText>
            {!!tier && <TierPill tier={tier} />}
          </View>
          <AppText size="xs" style={styles.description}>
            {description}
          </AppText>
          {nextThreshold === null ? (
            <AppText size="xs" style={styles.maxed}>
              {t('maxedOut')}
            </AppText>
          ) : (
            <GameProgressBar
              progress={count / Math.max(nextThreshold, 1)}
              colors={PROGRESS_COLORS}
              label={t('progressGeneric', { count, target: nextThreshold })}
            />
          )}
        </View>
        {checked ? (
          <View style={[styles.mark, styles.position]} testID={`badge-picker-position-${id}`}>
            <AppText size="xs" style={styles.positionText}>
              {position}
            </AppText>
          </View>
        ) : (
          earned && <View style={styles.mark} />
        )}
      </View>
      {position > 1 && (
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('picker.featureA11y', { name })}
          hitSlop={6}
          onPress={() => onFeature(id)}
          style={styles.feature}
          testID={`badge-picker-feature-${id}`}
        >
          <Star size={12} color={GAME_COLORS.primaryEdge} />
          <AppText size={11} style={styles.featureText}>
            {t('picker.feature')}
          </AppText>
        </AppPressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { padding: 12, borderWidth: 2, borderColor: greys.line, borderRadius: 18 },
  selected: { borderColor: GAME_COLORS.primary, backgroundColor: tints.faintOrange },
  disabled: { opacity: 0.5 },
  pressArea: { ...StyleSheet.absoluteFill, borderRadius: 16 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 12, pointerEvents: 'none' },
  texts: { flex: 1, gap: 4 },
  nameLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  name: { fontWeight: '700', color: GAME_COLORS.ink },
  description: { color: GAME_COLORS.muted },
  maxed: { fontWeight: '700', color: '#059669' },
  mark: { width: 24, height: 24, borderWidth: 2, borderColor: greys.outline, borderRadius: 12 },
  position: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0,
    backgroundColor: GAME_COLORS.primary,
  },
  positionText: { fontWeight: '700', color: '#FFFFFF' },
  feature: {
    position: 'absolute',
    right: 10,
    bottom: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: '#FDBA74',
    borderRadius: 999,
    backgroundColor: '#FFFFFF',
  },
  featureText: { fontWeight: '700', color: GAME_COLORS.primaryEdge },
});
