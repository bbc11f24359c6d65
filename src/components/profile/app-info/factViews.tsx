import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { AlertCircle } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';

type FactIcon = ComponentType<{ size?: number; color?: string; strokeWidth?: number }>;

interface Fact {
  icon: FactIcon;
  label: string;
  value: string;
}

function IconWell({ icon: Icon, size, box }: { icon: FactIcon; size: number; box: number }) {
  return (
    <View style={[styles.well, { width: box, height: box }]}>
      <Icon size={size} color={tints.strongOrange} strokeWidth={2.25} />
    </View>
  );
}

export function SectionLabel({ children }: { children: string }) {
  return (
    <AppText size={13} accessibilityRole="header" style={styles.section}>
      {children}
    </AppText>
  );
}

export function StatusChip({ label }: { label: string }) {
  return (
    <View style={styles.chip}>
      <View style={styles.dot} />
      <AppText size="xs" numberOfLines={1} style={styles.chipLabel}>
        {label}
      </AppText>
    </View>
  );
}

export function MetricTile({ icon, label, value }: Fact) {
  return (
    <View style={styles.tile}>
      <IconWell icon={icon} size={16} box={30} />
      <AppText size="xs" numberOfLines={1} style={[styles.label, styles.tileLabel]}>
        {label}
      </AppText>
      <AppText size={17} numberOfLines={1} ellipsizeMode="middle" style={styles.strong}>
        {value}
      </AppText>
    </View>
  );
}

export function DetailRow({
  icon,
  label,
  value,
  monospace,
  isLast,
}: Fact & { monospace?: boolean; isLast?: boolean }) {
  return (
    <View style={[styles.row, !isLast && styles.divided]}>
      <IconWell icon={icon} size={15} box={32} />
      <View style={styles.texts}>
        <AppText size="xs" style={styles.label}>
          {label}
        </AppText>
        <AppText
          size={15}
          numberOfLines={2}
          ellipsizeMode="middle"
          style={[styles.value, monospace && styles.evenDigits]}
        >
          {value}
        </AppText>
      </View>
    </View>
  );
}

export function Callout({ title, body }: { title: string; body: string }) {
  return (
    <View style={[styles.row, styles.callout]}>
      <IconWell icon={AlertCircle as FactIcon} size={16} box={28} />
      <View style={styles.texts}>
        <AppText size={13} style={styles.strong}>
          {title}
        </AppText>
        <AppText size={13} style={styles.calloutBody}>
          {body}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  well: { alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: '#FFF1E6' },
  section: {
    marginTop: 4,
    marginLeft: 4,
    color: greys.body,
    fontWeight: '700',
    letterSpacing: 0.4,
    textTransform: 'uppercase',
  },
  chip: {
    maxWidth: 140,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: greys.fill,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: greys.faint },
  chipLabel: { flexShrink: 1, color: greys.label, fontWeight: '600' },
  tile: { width: '48.4%', padding: 14, borderRadius: 20, backgroundColor: '#FFFFFF' },
  tileLabel: { marginTop: 10, marginBottom: 2 },
  label: { color: greys.muted },
  strong: { color: greys.ink, fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: greys.line },
  texts: { flex: 1, gap: 2 },
  value: { color: greys.ink, fontWeight: '600' },
  evenDigits: { fontVariant: ['tabular-nums'] },
  callout: { paddingHorizontal: 14, borderRadius: 20, backgroundColor: tints.paleAmber },
  calloutBody: { color: greys.label, lineHeight: 18 },
});
