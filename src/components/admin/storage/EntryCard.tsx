import { useState, type ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Trash2 } from '@/components/design-system/icons';
import { formatValue, splitAtMatches, type StorageEntry } from '@/lib/admin/storageEntries';

import { look, TONES } from '../parts/look';
import { CopyMark } from '../parts/rows';
import { TurningChevron } from '../parts/TurningChevron';
import { useCopyMark } from '../parts/useCopyMark';

type HighlightedProps = ComponentProps<typeof AppText> & { text: string; query: string };

const HighlightedText = ({ text, query, ...props }: HighlightedProps) => (
  <AppText {...props}>
    {splitAtMatches(text, query).map((run, place) =>
      place % 2 ? (
        <Text key={place} style={styles.match}>
          {run}
        </Text>
      ) : (
        run
      ),
    )}
  </AppText>
);

interface Props {
  entry: StorageEntry;
  searchQuery: string;
  onDelete: (key: string) => void;
}

export function EntryCard({ entry: { key, value }, searchQuery, onDelete }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const { copied, copy } = useCopyMark();
  const { preview, full, isJson } = formatValue(value);
  const canOpen = preview !== full;

  const content = (
    <>
      <View style={styles.keyLine}>
        <View style={styles.chevron}>{canOpen && <TurningChevron open={isOpen} />}</View>
        <HighlightedText
          text={key}
          query={searchQuery}
          numberOfLines={isOpen ? undefined : 1}
          style={[look.code, styles.key]}
        />
      </View>
      <HighlightedText
        text={isOpen ? full : preview}
        query={searchQuery}
        numberOfLines={isOpen ? undefined : 2}
        style={[look.code, styles.value, isJson && styles.json]}
      />
    </>
  );

  return (
    <View testID="stored-entry" style={styles.card}>
      {canOpen ? (
        <AppPressable
          accessibilityRole="button"
          accessibilityState={{ expanded: isOpen }}
          onPress={() => setIsOpen(!isOpen)}
        >
          {content}
        </AppPressable>
      ) : (
        content
      )}
      <View style={[look.line, styles.actions]}>
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={`Copy ${key}`}
          hitSlop={8}
          onPress={() => copy(full)}
          style={styles.action}
        >
          <CopyMark copied={copied} />
        </AppPressable>
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={`Delete ${key}`}
          hitSlop={8}
          onPress={() => onDelete(key)}
          style={[styles.action, styles.danger]}
        >
          <Trash2 size={16} color={TONES.red.dot} />
        </AppPressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.line,
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
  },
  keyLine: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 30, paddingRight: 78 },
  chevron: { width: 16 },
  key: { flex: 1, minWidth: 0, fontWeight: '600', color: greys.ink },
  value: { marginLeft: 20, marginTop: 2 },
  json: { color: TONES.blue.text },
  match: { backgroundColor: '#FEF08A', color: '#713F12' },
  actions: { position: 'absolute', top: 10, right: 10, gap: 12 },
  action: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: greys.fill,
  },
  danger: { backgroundColor: TONES.red.ground },
});
