import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useByTheClock } from '@/hooks/useByTheClock';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { ageText, classifyEntry, durationText, splitEndpoint, statusText } from '@/lib/admin/requestTexts';
import type { NetworkLogEntry } from '@/lib/network-log/entries';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { PayloadBlock } from './PayloadBlock';
import { look, TONES } from '../parts/look';
import { Chip } from '../parts/page';
import { TurningChevron } from '../parts/TurningChevron';

export const ENTRY_CLASSES = {
  success: { label: 'Success', badge: 'OK', tone: 'green' },
  error: { label: 'Error', badge: 'ERR', tone: 'red' },
  failure: { label: 'Failure', badge: 'FAIL', tone: 'grey' },
} as const;

const METHOD_TONES = { GET: 'green', POST: 'blue', PUT: 'amber', PATCH: 'amber', DELETE: 'red' } as const;

function DetailRow({ label, value, mono }: { label: string; value?: string | false | null; mono?: boolean }) {
  if (!value) return null;
  return (
    <View style={styles.detailRow}>
      <AppText style={[look.note, styles.detailLabel]}>{label}</AppText>
      <AppText selectable style={[mono ? look.code : look.note, look.grow, styles.ink]}>
        {value}
      </AppText>
    </View>
  );
}

function EntryDetail({ entry }: { entry: NetworkLogEntry }) {
  const reducedMotion = useReducedMotion();
  return (
    <Animated.View entering={reducedMotion ? undefined : FadeIn.duration(180)} style={styles.detail}>
      <DetailRow label="baseUrl" value={entry.baseUrl} mono />
      <DetailRow label="endpoint" value={entry.endpoint} mono />
      <DetailRow label="method" value={entry.method} />
      <DetailRow label="status" value={statusText(entry.status)} />
      <DetailRow label="duration" value={durationText(entry.duration)} />
      <DetailRow label="attempt" value={typeof entry.attempt === 'number' && String(entry.attempt)} />
      <DetailRow label="fallback" value={entry.isFallback === true && 'yes'} />
      <DetailRow label="errorType" value={entry.errorType} />
      <DetailRow label="errorMessage" value={entry.errorMessage} />
      <DetailRow label="timestamp" value={new Date(entry.timestamp).toJSON()} mono />
      <PayloadBlock label="request headers" value={entry.requestHeaders} />
      <PayloadBlock label="request body" value={entry.requestBody} />
      <PayloadBlock label="response headers" value={entry.responseHeaders} />
      <PayloadBlock label="response body" value={entry.responseBody} />
    </Animated.View>
  );
}

interface Props {
  entry: NetworkLogEntry;
  expanded: boolean;
  onToggle: (id: string) => void;
}

export const EntryRow = memo(function EntryRow({ entry, expanded, onToggle }: Props) {
  const { badge, tone } = ENTRY_CLASSES[classifyEntry(entry)];
  const age = useByTheClock(() => ageText(entry.timestamp));
  const [path, query] = splitEndpoint(entry.endpoint);
  return (
    <View testID="request" style={styles.card}>
      <AppPressable
        accessibilityRole="button"
        accessibilityState={{ expanded }}
        onPress={() => onToggle(entry.id)}
        style={({ pressed }) => [styles.summary, pressed && styles.pressed]}
      >
        <View style={look.line}>
          <Chip label={entry.method} tone={ownEntry(METHOD_TONES, entry.method.toUpperCase())} />
          <View style={look.grow} />
          <Chip label={badge} tone={tone} dot />
          <TurningChevron open={expanded} />
        </View>
        <AppText numberOfLines={2} style={look.title}>
          {path}
        </AppText>
        {!!query && (
          <AppText numberOfLines={1} style={look.code}>
            {query}
          </AppText>
        )}
        <AppText style={look.note}>
          <AppText style={[look.code, { color: TONES[tone].text }]}>{statusText(entry.status)}</AppText>
          {` · ${durationText(entry.duration)} · ${age}`}
        </AppText>
      </AppPressable>
      {expanded && <EntryDetail key={entry.id} entry={entry} />}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    marginBottom: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.line,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  summary: { padding: 12, gap: 4 },
  pressed: { opacity: 0.72 },
  detail: { padding: 12, gap: 6, backgroundColor: greys.hint },
  detailRow: { flexDirection: 'row', gap: 8 },
  detailLabel: { width: 88 },
  ink: { color: greys.ink },
});
