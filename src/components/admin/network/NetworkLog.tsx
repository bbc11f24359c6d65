import { FlashList } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Trash2 } from '@/components/design-system/icons';
import { classifyEntry, type EntryClass } from '@/lib/admin/requestTexts';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { useNetworkLogBufferStore } from '@/stores/network-log/buffer-store';
import { NETWORK_LOGGER_BUFFER_LIMITS, useNetworkLoggerStore } from '@/stores/network-log/settings-store';
import { counted } from '@korvanta/utils/counted';

import { ActionChip, CopyChip } from '../parts/ActionChip';
import { Power, Settings } from '../parts/diagnosticIcons';
import { look, type Tone } from '../parts/look';
import { Card, Chip, Dot, EmptyState, StatusCard } from '../parts/page';
import { IconWell } from '../parts/rows';
import { useCopyMark } from '../parts/useCopyMark';
import { SegmentedRow } from '../SegmentedRow';
import { SettingRow } from '../SettingRow';
import { SettingsSheet, type SettingsSheetHandle } from '../SettingsSheet';
import { ENTRY_CLASSES, EntryRow } from './EntryRow';

type Filter = EntryClass | 'all';

const NO_ANCHOR = { disabled: true };
const TOP_ZONE = 40;

const FILTERS: readonly Filter[] = ['all', 'success', 'error', 'failure'];
const LIMITS = NETWORK_LOGGER_BUFFER_LIMITS.map((value) => ({ value, label: String(value) }));

interface FilterChipProps {
  label: string;
  count: number;
  tone?: Tone;
  active: boolean;
  onPress: () => void;
}

const FilterChip = ({ label, count, tone, active, onPress }: FilterChipProps) => (
  <AppPressable
    accessibilityRole="button"
    accessibilityState={{ selected: active }}
    onPress={onPress}
    style={({ pressed }) => [look.line, styles.filter, active && styles.active, pressed && styles.pressed]}
  >
    {tone && <Dot tone={tone} />}
    <AppText size="xs" style={[styles.filterLabel, active && styles.white]}>{`${label} ${count}`}</AppText>
  </AppPressable>
);

const Paused = ({ onEnable }: { onEnable: () => void }) => (
  <Card>
    <View style={styles.paused}>
      <IconWell icon={Power} />
      <AppText style={look.title}>Capture is paused</AppText>
      <AppText style={[look.note, styles.centred]}>
        Turn on capture to start logging network requests. Logs stay on this device only.
      </AppText>
      <ActionChip label="Enable capture" tone="green" onPress={onEnable} />
    </View>
  </Card>
);

export function NetworkLog() {
  const { bottom } = useSafeAreaInsets();
  const { entries, clear } = useNetworkLogBufferStore();
  const { enabled, setEnabled, ...settings } = useNetworkLoggerStore();
  const [filter, setFilter] = useState<Filter>('all');
  const [expandedId, setExpandedId] = useState<string | null>(null);
  const toggle = useCallback((id: string) => setExpandedId((open) => (open === id ? null : id)), []);
  const [isAtTop, setIsAtTop] = useState(true);
  const { copied, copy } = useCopyMark();
  const sheet = useRef<SettingsSheetHandle>(null);

  const under = (wanted: Filter) =>
    wanted === 'all' ? entries : entries.filter((entry) => classifyEntry(entry) === wanted);
  const shown = under(filter);

  function askToClear() {
    const requests = counted(entries.length, 'captured request');
    showSystemAlert('Clear all logs?', `This will delete ${requests}.`, [
      { text: 'Cancel', style: 'cancel' },
      {
        text: 'Clear',
        style: 'destructive',
        onPress: () => {
          clear();
          setExpandedId(null);
        },
      },
    ]);
  }

  const header = (
    <View style={styles.header}>
      <StatusCard
        status={enabled ? 'Capturing' : 'Paused'}
        tone={enabled ? 'green' : 'grey'}
        corner={<Chip label={`${entries.length} / ${settings.bufferLimit}`} />}
        title="Network"
        line="Device-only request log · bodies optional via settings"
      >
        <ActionChip
          label={enabled ? 'On' : 'Off'}
          icon={Power}
          tone={enabled ? 'green' : 'grey'}
          onPress={() => setEnabled(!enabled)}
        />
        <CopyChip
          copied={copied}
          disabled={shown.length === 0}
          onPress={() => copy(JSON.stringify(shown, null, 2))}
        />
        <ActionChip
          label="Clear"
          icon={Trash2}
          tone="red"
          disabled={entries.length === 0}
          onPress={askToClear}
        />
        <ActionChip label="Settings" icon={Settings} onPress={() => sheet.current?.present()} />
      </StatusCard>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.filters}>
        {FILTERS.map((each) => (
          <FilterChip
            key={each}
            {...(each === 'all' ? { label: 'All' } : ENTRY_CLASSES[each])}
            count={under(each).length}
            active={each === filter}
            onPress={() => setFilter(each)}
          />
        ))}
      </ScrollView>
    </View>
  );

  const nothing =
    enabled || entries.length > 0 ? (
      <EmptyState message={entries.length > 0 ? 'No entries match this filter.' : 'Waiting for traffic…'} />
    ) : (
      <Paused onEnable={() => setEnabled(true)} />
    );

  return (
    <View style={look.page}>
      <FlashList
        data={shown}
        extraData={expandedId}
        keyExtractor={(entry) => entry.id}
        renderItem={({ item }) => (
          <EntryRow entry={item} expanded={item.id === expandedId} onToggle={toggle} />
        )}
        // Who reads further down keeps their place; who is at the top sees what comes in.
        maintainVisibleContentPosition={isAtTop ? NO_ANCHOR : undefined}
        onScroll={({ nativeEvent }) => setIsAtTop(nativeEvent.contentOffset.y < TOP_ZONE)}
        ListHeaderComponent={header}
        ListEmptyComponent={nothing}
        contentContainerStyle={{ padding: 16, paddingBottom: Math.max(bottom, 16) + 32 }}
      />
      <SettingsSheet ref={sheet} title="Logger Settings">
        <SettingRow
          label="Capture bodies + headers"
          sublabel="Store full request/response payloads on each entry. Credential-style headers (Authorization, Cookie, X-Api-Key) are always redacted. Off keeps logs lightweight."
          value={settings.captureBodies}
          onValueChange={settings.setCaptureBodies}
        />
        <SegmentedRow
          label="Buffer size"
          sublabel="Max requests kept in memory. Older entries drop off as the buffer fills. Lower it when capture is on to keep memory predictable."
          options={LIMITS}
          value={settings.bufferLimit}
          onValueChange={settings.setBufferLimit}
        />
      </SettingsSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, marginBottom: 12 },
  filters: { gap: 6 },
  filter: { minHeight: 34, paddingHorizontal: 12, borderRadius: 17, backgroundColor: '#ECEEEF' },
  active: { backgroundColor: '#202839' },
  pressed: { opacity: 0.72 },
  filterLabel: { fontWeight: '600', color: greys.body },
  white: { color: '#FFFFFF' },
  paused: { alignItems: 'center', gap: 10, paddingVertical: 12 },
  centred: { textAlign: 'center' },
});
