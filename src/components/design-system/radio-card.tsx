import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { sentences } from '@korvanta/utils/sentences';

import { AppText } from './AppText';
import { filterColors } from './filter-tokens';
import { Check } from './firstIcons';
import { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';
import { greys } from './greys';
import { ORANGE_CTA_FACE } from './raisedButtonTokens';
import { tints } from './tints';

export interface RadioCardProps {
  label: string;
  /** A second line, in tiles and rows. */
  description?: string;
  layout?: 'tile' | 'row' | 'choice';
  icon: ComponentType<{ size?: number; color?: string }>;
  /** For pictures such as flags: the icon takes the whole well. */
  iconFillsWell?: boolean;
  selected?: boolean;
  onPress?: GamifiedCTAButtonProps['onPress'];
  disabled?: boolean;
  /** The label and the description, unless given. */
  accessibilityLabel?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

const TILE_COLORS = {
  idle: {
    face: '#FFFFFF',
    lip: '#E4E2DE',
    border: '#EDEBE7',
    borderWidth: 1,
    well: '#F4F3F1',
    icon: '#687076',
    label: greys.ink,
  },
  selected: {
    face: '#FFF1E6',
    lip: '#F1C4A1',
    border: ORANGE_CTA_FACE,
    borderWidth: 1.5,
    well: '#FFE1CB',
    icon: tints.strongOrange,
    label: tints.deepOrange,
  },
};

const CHOICE_COLORS = {
  idle: {
    face: filterColors.idleFace,
    lip: filterColors.idleLip,
    border: filterColors.idleBorder,
    borderWidth: 1,
    well: filterColors.idleWell,
    icon: filterColors.idleText,
    label: filterColors.strongText,
  },
  selected: {
    face: filterColors.activeFace,
    lip: filterColors.activeBorder,
    border: filterColors.activeBorder,
    borderWidth: 1,
    well: filterColors.idleFace,
    icon: filterColors.idleText,
    label: filterColors.activeText,
  },
};

/** Two cards beside each other leave little room for a long word then. */
const NARROW_BELOW = 380;

/** One option of a single choice. Which one is chosen is the caller's to keep. */
export function RadioCard({
  label,
  description,
  layout = 'tile',
  icon: IconGlyph,
  iconFillsWell = false,
  selected = false,
  onPress,
  disabled = false,
  accessibilityLabel = description ? sentences(label, description) : label,
  testID,
  style,
}: RadioCardProps) {
  const choice = layout === 'choice';
  const isTight = useWindowDimensions().width < NARROW_BELOW && /^\S{13,}$/.test(label);
  const row = layout === 'row';
  const colors = (choice ? CHOICE_COLORS : TILE_COLORS)[selected ? 'selected' : 'idle'];
  const wellSize = choice ? 30 : 44;
  const iconSize = iconFillsWell ? wellSize : choice ? 16 : row ? 28 : 22;

  return (
    <GamifiedCTAButton
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ checked: selected }}
      disabled={disabled}
      onPress={onPress}
      faceColor={colors.face}
      lipColor={colors.lip}
      borderColor={colors.border}
      borderWidth={colors.borderWidth}
      borderRadius={choice ? 18 : 24}
      contentStyle={choice ? styles.choice : row ? styles.row : styles.tile}
      style={style}
      testID={testID}
    >
      <View
        style={[choice ? styles.choiceWell : styles.well, !iconFillsWell && { backgroundColor: colors.well }]}
      >
        <IconGlyph size={iconSize} color={colors.icon} />
      </View>
      {choice ? (
        // One long word is set smaller, and at worst cut short rather than broken.
        <AppText
          numberOfLines={label.includes(' ') ? 2 : 1}
          style={[styles.choiceLabel, isTight && styles.tightLabel, { color: colors.label }]}
        >
          {label}
        </AppText>
      ) : (
        <View style={row && styles.rowText}>
          <AppText
            size={row ? 'base' : 'sm'}
            numberOfLines={layout === 'tile' ? 2 : undefined}
            style={[styles.label, !row && styles.centered, { color: colors.label }]}
          >
            {label}
          </AppText>
          {!!description && (
            <AppText size="sm" style={[styles.description, !row && styles.centered]}>
              {description}
            </AppText>
          )}
        </View>
      )}
      {selected && (
        <View style={choice ? styles.choiceCheck : row ? styles.rowCheck : styles.tileCheck}>
          <Check
            size={choice ? 11 : 14}
            color={choice ? filterColors.primary : tints.strongOrange}
            strokeWidth={3}
          />
        </View>
      )}
    </GamifiedCTAButton>
  );
}

const card: ViewStyle = { flexGrow: 1, width: '100%', minHeight: 92, alignItems: 'center' };
const well: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  borderCurve: 'continuous',
};

const styles = StyleSheet.create({
  tile: { ...card, justifyContent: 'center', gap: 8.75, paddingHorizontal: 10.5, paddingVertical: 14 },
  row: { ...card, flexDirection: 'row', gap: 12.25, padding: 14 },
  choice: {
    ...card,
    flexDirection: 'row',
    minHeight: 48,
    gap: 10,
    paddingLeft: 8,
    paddingRight: 12,
    paddingVertical: 8,
  },
  well: { ...well, width: 44, height: 44, borderRadius: 15 },
  choiceWell: { ...well, width: 30, height: 30, borderRadius: 10, overflow: 'hidden' },
  rowText: { flex: 1 },
  label: { fontWeight: '600', letterSpacing: -0.2 },
  centered: { textAlign: 'center' },
  description: { marginTop: 3.5, color: greys.muted },
  choiceLabel: { flex: 1, minWidth: 0, fontSize: 13, lineHeight: 16, fontWeight: '600' },
  tightLabel: { marginRight: -4, fontSize: 11, letterSpacing: -0.2 },
  rowCheck: { width: 22, alignItems: 'center' },
  tileCheck: { position: 'absolute', top: 11, right: 11 },
  // Beside the label it would take the room of a short word.
  choiceCheck: { position: 'absolute', top: 5, right: 5 },
});
