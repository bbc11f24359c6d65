import { ActivityIndicator, StyleSheet } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Check, Copy, type IconComponent } from '@/components/design-system/icons';

import { look, TONES, type Tone } from './look';

interface Props {
  label: string;
  accessibilityLabel?: string;
  icon?: IconComponent;
  tone?: Tone;
  /** A spinner takes the icon's place. */
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A small button of a tool. */
export function ActionChip({ label, icon: Icon, tone = 'grey', busy, disabled = busy, ...press }: Props) {
  const { text: color, ground } = TONES[disabled ? 'grey' : tone];
  return (
    <AppPressable
      {...press}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={4}
      style={[styles.chip, { backgroundColor: ground }, disabled && look.dimmed]}
    >
      {busy ? <ActivityIndicator size={14} color={color} /> : Icon && <Icon size={14} color={color} />}
      <AppText size="xs" style={[styles.label, { color }]}>
        {label}
      </AppText>
    </AppPressable>
  );
}

type CopyChipProps = Pick<Props, 'disabled' | 'onPress'> & { label?: string; copied: boolean };

export const CopyChip = ({ copied, label = 'Copy', ...press }: CopyChipProps) => (
  <ActionChip
    {...press}
    label={copied ? 'Copied' : label}
    icon={copied ? Check : Copy}
    tone={copied ? 'green' : 'grey'}
  />
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 32,
    paddingHorizontal: 10,
    borderRadius: 16,
  },
  label: { fontWeight: '600' },
});
