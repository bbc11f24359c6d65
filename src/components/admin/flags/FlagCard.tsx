import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronDown, ChevronUpIcon } from '@/components/design-system/icons';
import { ToggleSwitch } from '@/components/design-system/ToggleSwitch';
import type { FeatureFlagRow, FlagState } from '@/lib/admin/flagRows';
import { isFlagOn, safeFlagPayload } from '@/stores/feature-flag-overrides';

import { ChipButton } from '../parts/ChipButton';
import { look, type Tone } from '../parts/look';
import { Card, Chip } from '../parts/page';
import { CopyMark } from '../parts/rows';
import type { CopyMarks } from '../parts/useCopyMark';

export const STATE_LOOKS: Record<FlagState, { label: string; tone: Tone }> = {
  on: { label: 'On', tone: 'green' },
  off: { label: 'Off', tone: 'red' },
  variant: { label: 'Variant', tone: 'blue' },
  unset: { label: 'Unset', tone: 'grey' },
};

interface PayloadProps {
  row: FeatureFlagRow;
  expanded: boolean;
  onToggleExpand: () => void;
  marks: CopyMarks;
}

function Payload({ row, expanded, onToggleExpand, marks }: PayloadProps) {
  if (row.payload === undefined || row.payload === null) return null;
  const text = JSON.stringify(row.payload, null, 2);
  const record = safeFlagPayload(row.payload);
  const id = `payload:${row.key}`;
  const Chevron = expanded ? ChevronUpIcon : ChevronDown;
  return (
    <>
      <AppPressable
        accessibilityRole="button"
        accessibilityState={{ expanded }}
        hitSlop={8}
        onPress={onToggleExpand}
        style={look.line}
      >
        <AppText style={[styles.label, look.grow]}>Payload</AppText>
        {record && <AppText style={look.note}>{Object.keys(record).length} keys</AppText>}
        <Chevron size={16} color={greys.muted} />
      </AppPressable>
      {expanded && (
        <View style={styles.payload}>
          <AppText selectable style={look.code}>
            {text}
          </AppText>
          <AppPressable
            accessibilityRole="button"
            hitSlop={8}
            onPress={() => marks.copy(text, id)}
            style={look.line}
          >
            <CopyMark copied={marks.copiedId === id} />
            <AppText style={look.note}>{marks.copiedId === id ? 'Copied' : 'Copy JSON'}</AppText>
          </AppPressable>
        </View>
      )}
    </>
  );
}

interface Props extends PayloadProps {
  busy: boolean;
  onToggle: (isOn: boolean) => void;
  onReset: () => void;
}

export function FlagCard({ busy, onToggle, onReset, ...payload }: Props) {
  const { row, marks } = payload;
  const { label, tone } = STATE_LOOKS[row.state];
  const id = `key:${row.key}`;
  return (
    <Card testID={`flag-${row.key}`}>
      <View style={styles.head}>
        <View style={look.grow}>
          <AppPressable
            accessibilityRole="button"
            hitSlop={8}
            onPress={() => marks.copy(row.key, id)}
            style={look.line}
          >
            <AppText numberOfLines={2} style={[look.code, styles.key]}>
              {row.key}
            </AppText>
            <CopyMark copied={marks.copiedId === id} />
          </AppPressable>
        </View>
        <View style={styles.state}>
          <Chip dot tone={tone} label={row.isOverridden ? `Override · ${label}` : label} />
          <ToggleSwitch
            accessibilityLabel={row.key}
            value={isFlagOn(row.value)}
            disabled={busy}
            onValueChange={onToggle}
          />
        </View>
      </View>
      <View style={look.line}>
        {row.constantName ? (
          <AppText size={10} numberOfLines={1} style={styles.constant}>
            FEATURE_FLAG_KEYS.{row.constantName}
          </AppText>
        ) : (
          <Chip tone="amber" label="Runtime only · not in FEATURE_FLAG_KEYS" />
        )}
      </View>
      <View style={look.line}>
        <AppText style={styles.label}>Value</AppText>
        <AppText numberOfLines={1} ellipsizeMode="middle" style={[look.code, look.grow]}>
          {JSON.stringify(row.value) ?? 'undefined'}
        </AppText>
      </View>
      {row.isOverridden && (
        <View style={look.line}>
          <AppText style={[look.note, look.grow]}>This device only</AppText>
          <ChipButton label="Use PostHog" disabled={busy} onPress={onReset} />
        </View>
      )}
      <Payload {...payload} />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  key: { flexShrink: 1, minWidth: 0, fontSize: 12, color: greys.ink },
  constant: { flexShrink: 1, color: greys.muted },
  state: { alignItems: 'flex-end', gap: 8 },
  label: {
    fontSize: 11,
    fontWeight: '700',
    letterSpacing: 0.6,
    textTransform: 'uppercase',
    color: greys.muted,
  },
  payload: { gap: 12, padding: 12, borderRadius: 12, backgroundColor: greys.fill },
});
