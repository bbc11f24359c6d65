import type { PropsWithChildren, ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { RuledRows } from '@/components/design-system/RuledRows';
import { platformName } from '@/lib/platform/device';

import { look, TONES, type Tone } from './look';

/** The scrolling page of a tool. */
export function ToolPage(props: ScrollViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      style={look.page}
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, 16) + 32 }]}
    />
  );
}

type SectionProps = PropsWithChildren<{ label: string; hint?: string; action?: ReactNode }>;

export function Section({ label, hint, action, children }: SectionProps) {
  return (
    <View style={styles.section}>
      <View style={look.line}>
        <AppText size="xs" accessibilityRole="header" style={styles.label}>
          {label}
        </AppText>
        {action}
      </View>
      {!!hint && <AppText style={look.note}>{hint}</AppText>}
      {children}
    </View>
  );
}

export const Card = ({ children, testID }: PropsWithChildren<{ testID?: string }>) => (
  <View testID={testID} style={[styles.card, styles.padded]}>
    {children}
  </View>
);

type CardHeadProps = PropsWithChildren<{ leading?: ReactNode; title: string; line: string }>;

/** What a card is about; its children stand at the right. */
export const CardHead = ({ leading, title, line, children }: CardHeadProps) => (
  <View style={[look.line, styles.head]}>
    {leading}
    <View style={look.grow}>
      <AppText style={look.title}>{title}</AppText>
      <AppText style={look.note}>{line}</AppText>
    </View>
    {children}
  </View>
);

/** A card of rows, with a hairline between them. */
export const RowsCard = ({ children }: PropsWithChildren) => (
  <View style={styles.card}>
    <RuledRows>{children}</RuledRows>
  </View>
);

export const Dot = ({ tone }: { tone: Tone }) => (
  <View style={[styles.dot, { backgroundColor: TONES[tone].dot }]} />
);

export function Chip({ label, tone = 'grey', dot }: { label: string; tone?: Tone; dot?: boolean }) {
  return (
    <View style={[styles.chip, { backgroundColor: TONES[tone].ground }]}>
      {dot && <Dot tone={tone} />}
      <AppText size="xs" style={[styles.strong, { color: TONES[tone].text }]}>
        {label}
      </AppText>
    </View>
  );
}

export const PlatformChip = () => <Chip label={platformName === 'ios' ? 'iOS' : 'Android'} />;

interface StatusCardProps {
  status: string;
  tone?: Tone;
  /** At the right of the status. */
  corner?: ReactNode;
  title: string;
  line: string;
  /** Chips. */
  children?: ReactNode;
}

/** The card at the top of a tool. */
export function StatusCard({ status, tone = 'green', corner, title, line, children }: StatusCardProps) {
  return (
    <Card testID="tool-status">
      <View style={[look.line, styles.status]}>
        <Dot tone={tone} />
        <AppText size="sm" style={[look.grow, styles.strong, { color: TONES[tone].text }]}>
          {status}
        </AppText>
        {corner}
      </View>
      <View>
        <AppText size="2xl" style={{ color: greys.title }}>
          {title}
        </AppText>
        <AppText style={look.note}>{line}</AppText>
      </View>
      {!!children && <View style={look.chips}>{children}</View>}
    </Card>
  );
}

export const WarningCard = ({ title, text }: { title: string; text: string }) => (
  <View style={[styles.card, styles.warning]}>
    <AppText style={[look.title, { color: TONES.amber.text }]}>{title}</AppText>
    <AppText style={look.note}>{text}</AppText>
  </View>
);

export const EmptyState = ({ message, spinner }: { message: string; spinner?: boolean }) => (
  <Card>
    {spinner && <ActivityIndicator color={greys.muted} />}
    <AppText style={[look.note, styles.centred]}>{message}</AppText>
  </Card>
);

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 16, gap: 16 },
  section: { gap: 8, marginTop: 4 },
  label: { flex: 1, fontWeight: '700', letterSpacing: 0.6, textTransform: 'uppercase', color: greys.body },
  card: {
    paddingHorizontal: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.line,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
  },
  padded: { paddingVertical: 16, gap: 10 },
  warning: { paddingVertical: 12, gap: 2, borderColor: '#F3E2B3', backgroundColor: TONES.amber.ground },
  head: { gap: 12 },
  status: { minHeight: 24 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  strong: { flexShrink: 1, fontWeight: '600' },
  centred: { textAlign: 'center' },
});
