import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View, type PressableProps } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Check, Copy, type IconComponent } from '@/components/design-system/icons';

import { look, TONES } from './look';

export const CopyMark = ({ copied }: { copied: boolean }) =>
  copied ? (
    <View testID="copied-mark">
      <Check size={16} color={TONES.green.dot} />
    </View>
  ) : (
    <Copy size={16} color={greys.muted} />
  );

export const IconWell = ({ icon: Icon, busy }: { icon: IconComponent; busy?: boolean }) => (
  <View style={styles.well}>
    {busy ? <ActivityIndicator color={greys.label} /> : <Icon size={18} color={greys.label} />}
  </View>
);

export const GitCommitIcon = () => (
  <View style={styles.commit}>
    <View style={styles.commitLine} />
    <View style={styles.commitDot} />
  </View>
);

interface ConfigRowProps {
  label: string;
  value: string;
  /** Makes the whole row a button that copies. */
  onCopy?: () => void;
  copied?: boolean;
  /** The value is out of the ordinary. */
  highlight?: boolean;
}

/** A name and its value, in a `RowsCard`: a setting or an id. */
export function ConfigRow({ label, value, onCopy, copied = false, highlight }: ConfigRowProps) {
  const content = (
    <>
      <AppText style={look.note}>{label}</AppText>
      <AppText
        numberOfLines={2}
        ellipsizeMode="middle"
        style={[look.code, styles.value, highlight && styles.highlight]}
      >
        {value}
      </AppText>
    </>
  );
  if (!onCopy) return <View style={styles.row}>{content}</View>;
  return (
    <AppPressable accessibilityRole="button" onPress={onCopy} style={styles.row}>
      {content}
      <CopyMark copied={copied} />
    </AppPressable>
  );
}

type ToolRowProps = Pick<PressableProps, 'accessibilityLabel' | 'testID'> & {
  /** Mostly an `IconWell`. */
  leading?: ReactNode;
  title: string;
  blurb?: string;
  /** Further lines under the blurb. */
  children?: ReactNode;
  trailing?: ReactNode;
  /** Given for a row of a `SelectionTray`, which is a radio button then. */
  checked?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** A row to press, in a `RowsCard` or a `SelectionTray`. */
export function ToolRow({ leading, title, blurb, children, trailing, checked, ...press }: ToolRowProps) {
  const isChoice = checked !== undefined;
  return (
    <AppPressable
      {...press}
      accessibilityRole={isChoice ? 'radio' : 'button'}
      accessibilityState={{ checked, disabled: press.disabled }}
      style={({ pressed }) => [
        styles.row,
        isChoice && styles.choice,
        (pressed || (press.disabled && !checked)) && look.dimmed,
      ]}
    >
      {leading}
      <View style={look.grow}>
        <AppText style={look.title}>{title}</AppText>
        {!!blurb && <AppText style={look.note}>{blurb}</AppText>}
        {children}
      </View>
      {trailing}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 11 },
  choice: { paddingHorizontal: 12 },
  value: { flex: 1, textAlign: 'right', color: greys.ink },
  highlight: { fontWeight: '700', color: TONES.blue.text },
  well: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(17, 24, 39, 0.06)',
  },
  commit: { width: 18, height: 12, alignItems: 'center', justifyContent: 'center' },
  commitLine: { position: 'absolute', width: 18, height: 1.5, backgroundColor: greys.faint },
  commitDot: { width: 6, height: 6, borderRadius: 3, backgroundColor: greys.muted },
});
