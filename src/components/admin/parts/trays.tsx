import { Fragment, useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type LayoutRectangle } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { TAB_ROLE } from '@/lib/platform/keyboard-and-reader/tabRole';

import { SlidingSurface } from './SlidingSurface';

const DIVIDER_MARGIN = 4;
const DIVIDER_HEIGHT = StyleSheet.hairlineWidth + 2 * DIVIDER_MARGIN;

function useFrames() {
  const [frames, setFrames] = useState<Partial<Record<string, LayoutRectangle>>>({});
  const measure =
    (key: string) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // A covered screen measures nothing.
      if (layout.width > 0) setFrames((known) => ({ ...known, [key]: layout }));
    };
  return { frames, measure };
}

interface SelectionTrayProps {
  selectedKey: string | null | undefined;
  rows: readonly { key: string; content: ReactNode }[];
}

/** Rows one under the other, the chosen one on a white surface. */
export function SelectionTray({ selectedKey, rows }: SelectionTrayProps) {
  const { frames, measure } = useFrames();
  const index = rows.findIndex((row) => row.key === selectedKey);
  const frame = selectedKey && index >= 0 ? frames[selectedKey] : undefined;
  // Summed up, for a browser does not report a row that has only been pushed down.
  const y = rows
    .slice(0, index)
    .reduce((top, row) => top + (frames[row.key]?.height ?? 0) + DIVIDER_HEIGHT, 0);

  return (
    <View style={styles.tray}>
      <View accessibilityRole="radiogroup">
        <SlidingSurface frame={frame && { ...frame, y }} />
        {rows.map((row, position) => (
          <Fragment key={row.key}>
            {position > 0 && <View style={styles.divider} />}
            <View onLayout={measure(row.key)}>{row.content}</View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

interface SegmentedTrayProps<Key> {
  options: readonly { key: Key; label: string }[];
  selectedKey: Key;
  onSelect: (key: Key) => void;
  /** Inside the tray, after the chips. */
  children?: ReactNode;
}

/** Chips side by side, the chosen one on a white surface. */
export function MovingSegmentedTray<Key extends string>(props: SegmentedTrayProps<Key>) {
  const { frames, measure } = useFrames();
  return (
    <View style={styles.tray}>
      <View accessibilityRole="tablist" style={styles.chips}>
        <SlidingSurface frame={frames[props.selectedKey]} />
        {props.options.map(({ key, label }) => (
          <AppPressable
            key={key}
            accessibilityRole={TAB_ROLE}
            accessibilityState={{ selected: key === props.selectedKey }}
            onLayout={measure(key)}
            onPress={() => props.onSelect(key)}
            style={styles.chip}
          >
            <AppText size="sm" style={[styles.label, key === props.selectedKey && styles.chosen]}>
              {label}
            </AppText>
          </AppPressable>
        ))}
      </View>
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  tray: { padding: 4, borderRadius: 16, backgroundColor: '#EBEDF1' },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginVertical: DIVIDER_MARGIN,
    marginHorizontal: 12,
    backgroundColor: greys.outline,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  chip: { flexGrow: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  label: { fontWeight: '600', color: greys.body },
  chosen: { color: greys.title },
});
