import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Copy, Trash2 } from '@/components/design-system/icons';
import { eventTone, logLine } from '@/lib/admin/updateTexts';
import { copyToClipboard } from '@/lib/platform/clipboard';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import type { OtaLogEntry } from '@/lib/updates/updateLog';

import { ActionChip } from '../parts/ActionChip';
import { look } from '../parts/look';
import { Dot, EmptyState, RowsCard, Section } from '../parts/page';
import { CopyMark } from '../parts/rows';
import { useCopyMark } from '../parts/useCopyMark';

function LogRow({ entry }: { entry: OtaLogEntry }) {
  const { copied, copy } = useCopyMark();
  return (
    <AppPressable accessibilityRole="button" onPress={() => copy(logLine(entry))} style={styles.row}>
      <View style={look.line}>
        <Dot tone={eventTone(entry.event)} />
        <AppText size="sm" style={[look.grow, styles.event]}>
          {entry.event}
        </AppText>
        <AppText style={look.note}>{new Date(entry.ts).toLocaleTimeString()}</AppText>
        <CopyMark copied={copied} />
      </View>
      {!!entry.data && (
        <AppText numberOfLines={2} style={look.code}>
          {JSON.stringify(entry.data)}
        </AppText>
      )}
    </AppPressable>
  );
}

export function ActivitySection({ log, onClear }: { log: OtaLogEntry[]; onClear: () => void }) {
  const copyAll = () =>
    void copyToClipboard(log.map(logLine).join('\n')).then(
      () => showSystemAlert('Copied', 'All OTA logs copied to clipboard.'),
      () => {},
    );

  const askToClear = () =>
    showSystemAlert('Clear OTA logs?', 'This removes the local event history.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Clear', style: 'destructive', onPress: onClear },
    ]);

  const actions = (
    <>
      <ActionChip label="Copy" icon={Copy} tone="blue" onPress={copyAll} />
      <ActionChip label="Clear" icon={Trash2} tone="red" onPress={askToClear} />
    </>
  );

  return (
    <Section label={`Activity (${log.length})`} action={log.length > 0 && actions}>
      {log.length === 0 ? (
        <EmptyState message="No OTA events yet. Checks and channel switches appear here." />
      ) : (
        <RowsCard>
          {log.map((entry) => (
            <LogRow key={`${entry.ts} ${entry.event}`} entry={entry} />
          ))}
        </RowsCard>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 11, gap: 4 },
  event: { fontWeight: '600' },
});
