import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import {
  groupEntries,
  searchEntries,
  STORAGE_CATEGORIES,
  type StorageCategory,
} from '@/lib/admin/storageEntries';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { counted } from '@korvanta/utils/counted';

import { ActionChip } from './parts/ActionChip';
import { look } from './parts/look';
import { Chip, EmptyState, StatusCard, ToolPage } from './parts/page';
import { SearchField } from './parts/SearchField';
import { MovingSegmentedTray } from './parts/trays';
import { TurningChevron } from './parts/TurningChevron';
import { EntryCard } from './storage/EntryCard';
import { useStorageEntries, type StorageType } from './storage/useStorageEntries';

const STORES = [
  { key: 'mmkv', label: 'MMKV' },
  { key: 'async', label: 'AsyncStorage' },
] as const;

/** What the app has stored on this phone, key by key. */
export function StorageExplorerScreen() {
  const [type, setType] = useState<StorageType>('mmkv');
  const [query, setQuery] = useState('');
  const [expanded, setExpanded] = useState<readonly StorageCategory[]>(STORAGE_CATEGORIES);
  const { entries, refreshing, refresh, remove } = useStorageEntries(type);
  const total = entries?.length ?? 0;
  const shown = searchEntries(entries ?? [], query);
  const groups = groupEntries(shown);

  const toggle = (name: StorageCategory) =>
    setExpanded(expanded.includes(name) ? expanded.filter((each) => each !== name) : [...expanded, name]);

  const askToDelete = (key: string) =>
    showSystemAlert('Delete key?', key, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Delete', style: 'destructive', onPress: () => remove(key) },
    ]);

  return (
    <BrandedPullToRefresh refreshing={refreshing} onRefresh={refresh}>
      {({ androidPullStyle, ...scrollProps }) => (
        <ToolPage {...scrollProps}>
          <StatusCard
            status={STORES.find(({ key }) => key === type)!.label}
            corner={<Chip label={query ? `${shown.length} of ${total}` : counted(total, 'key')} />}
            title="Storage"
            line="Browse, search, and delete individual keys on this device."
          />
          <MovingSegmentedTray options={STORES} selectedKey={type} onSelect={setType} />
          <SearchField
            label="Search keys or values"
            placeholder="Search keys or values…"
            query={query}
            onChange={setQuery}
          />
          <View style={look.line}>
            <AppText style={[look.note, look.grow]}>
              {counted(groups.length, 'category', 'categories')}
            </AppText>
            <ActionChip label="Expand" tone="blue" onPress={() => setExpanded(STORAGE_CATEGORIES)} />
            <ActionChip label="Collapse" tone="blue" onPress={() => setExpanded([])} />
          </View>
          {!entries && <EmptyState spinner message="Loading storage…" />}
          {entries && groups.length === 0 && (
            <EmptyState message={query ? 'No entries match your search' : 'No storage entries found'} />
          )}
          {groups.map((group) => {
            const isOpen = expanded.includes(group.name);
            return (
              <View key={group.name} style={styles.category}>
                <AppPressable
                  accessibilityRole="button"
                  accessibilityState={{ expanded: isOpen }}
                  hitSlop={6}
                  onPress={() => toggle(group.name)}
                  style={look.line}
                >
                  <TurningChevron open={isOpen} />
                  <AppText size="xs" style={styles.name}>
                    {group.name}
                  </AppText>
                  <Chip label={String(group.entries.length)} />
                </AppPressable>
                {isOpen &&
                  group.entries.map((entry) => (
                    <EntryCard key={entry.key} entry={entry} searchQuery={query} onDelete={askToDelete} />
                  ))}
              </View>
            );
          })}
        </ToolPage>
      )}
    </BrandedPullToRefresh>
  );
}

const styles = StyleSheet.create({
  category: { gap: 8 },
  name: { flex: 1, fontWeight: '700', letterSpacing: 0.6, textTransform: 'uppercase', color: greys.body },
});
