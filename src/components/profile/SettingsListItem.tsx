import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { ToggleSwitch } from '@/components/design-system/ToggleSwitch';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';

import { ROW_ICONS, type RowIconName } from './settings/rowIcons';

interface SettingsListItemProps {
  icon: RowIconName;
  label: string;
  value?: string;
  /** Runs under the navigation lock. */
  onPress?: () => void;
  type?: 'switch';
  switchValue?: boolean;
  onSwitchValueChange?: (value: boolean) => void;
  disabled?: boolean;
  destructive?: boolean;
  showChevron?: boolean;
}

/** One row of a settings card: a link, with or without a value, or a switch. */
export function SettingsListItem(props: SettingsListItemProps) {
  const { label, value, onPress, disabled = false, destructive = false, showChevron = true } = props;
  const Icon = ROW_ICONS[props.icon];
  const isSwitch = props.type === 'switch';
  const content = (
    <>
      <Icon size={21} strokeWidth={1.75} color={destructive ? tints.brightRed : greys.muted} />
      <AppText style={[styles.label, destructive && styles.destructive]}>{label}</AppText>
      {isSwitch && (
        <ToggleSwitch
          value={props.switchValue ?? false}
          onValueChange={(next) => props.onSwitchValueChange?.(next)}
          disabled={disabled}
          accessibilityLabel={label}
        />
      )}
      {!isSwitch && !!value && (
        <AppText size="sm" numberOfLines={2} style={styles.value}>
          {value}
        </AppText>
      )}
      {!isSwitch && showChevron && <ChevronRight size={16} color={greys.faint} />}
    </>
  );

  if (isSwitch || !onPress) return <View style={styles.row}>{content}</View>;
  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={value}
      disabled={disabled}
      onPress={() => runWithNavigationLock(onPress)}
      style={({ pressed }) => [styles.row, (pressed || disabled) && styles.dimmed]}
    >
      {content}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 6,
  },
  dimmed: { opacity: 0.55 },
  label: { flex: 1, color: greys.ink, fontWeight: '500' },
  destructive: { color: tints.brightRed },
  value: { maxWidth: '45%', marginRight: -6, color: greys.body, textAlign: 'right' },
});
