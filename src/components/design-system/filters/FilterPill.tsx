import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { Control } from '../Control';
import { filterColors, raisedFilterTokens } from '../filter-tokens';
import { ChevronDownIcon, XIcon } from '../firstIcons';
import { GamifiedCTAButton } from '../GamifiedCTAButton';
import { greys } from '../greys';
import { pillTokens } from '../surfaceTokens';

export interface FilterPillProps {
  label: string;
  icon?: ReactNode;
  state?: 'idle' | 'selected' | 'disabled';
  /** What a press does, shown at the end of the pill: nothing, a chevron, a cross. */
  action?: 'toggle' | 'open' | 'clear';
  /** Of a pill that unfolds what stands around it. */
  expanded?: boolean;
  raised?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  /** Of the flat form. */
  height?: number;
  testID?: string;
}

const AFFORDANCES = { toggle: null, open: ChevronDownIcon, clear: XIcon };

/** Opens, switches or clears one filter. */
export function FilterPill({
  label,
  icon,
  state = 'idle',
  action = 'toggle',
  expanded,
  raised = false,
  disabled = false,
  onPress,
  accessibilityLabel,
  height,
  testID,
}: FilterPillProps) {
  const isDisabled = disabled || state === 'disabled';
  const isSelected = state === 'selected' || !!expanded;
  const Affordance = AFFORDANCES[action];
  const idleColor = isDisabled ? greys.faint : raised ? filterColors.idleText : greys.label;
  const pressProps = {
    accessibilityLabel: accessibilityLabel ?? label,
    accessibilityState: {
      // What opens a sheet names the choice in its label, and is no switch.
      selected: action === 'open' || expanded !== undefined ? undefined : isSelected,
      expanded,
      disabled: isDisabled,
    },
    disabled: isDisabled,
    onPress,
    testID,
  };
  const content = (
    <>
      {icon && <View style={styles.icon}>{icon}</View>}
      <AppText
        numberOfLines={1}
        size={raised ? 'sm' : 'xs'}
        style={[styles.label, { color: isSelected ? filterColors.activeText : idleColor }]}
      >
        {label}
      </AppText>
      {Affordance && (
        <Affordance
          size={pillTokens.affordanceSize}
          color={isSelected ? filterColors.activeText : greys.label}
        />
      )}
    </>
  );

  if (raised) {
    return (
      <GamifiedCTAButton
        {...pressProps}
        borderWidth={1}
        faceColor={isSelected ? filterColors.activeFace : filterColors.idleFace}
        lipColor={isSelected ? filterColors.activeBorder : filterColors.idleLip}
        borderColor={isSelected ? filterColors.activeBorder : filterColors.idleBorder}
        contentStyle={[styles.content, styles.raised, !!icon && styles.raisedWithIcon]}
      >
        {content}
      </GamifiedCTAButton>
    );
  }
  return (
    <Control
      {...pressProps}
      tone={isSelected ? 'filterSelected' : 'light'}
      borderRadius={pillTokens.radius}
      hitSlop={4}
      style={{ height: height ?? pillTokens.height }}
      contentStyle={[styles.content, styles.flat]}
    >
      {content}
    </Control>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  flat: { paddingHorizontal: pillTokens.paddingX, gap: pillTokens.iconGap },
  raised: {
    height: raisedFilterTokens.height,
    paddingHorizontal: raisedFilterTokens.paddingX,
    gap: raisedFilterTokens.gap,
  },
  raisedWithIcon: { paddingHorizontal: raisedFilterTokens.iconPaddingX },
  icon: { pointerEvents: 'none' },
  label: { fontWeight: '500' },
});
