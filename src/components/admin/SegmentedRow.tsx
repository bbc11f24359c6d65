import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';

interface Props<Value> {
  label: string;
  sublabel?: string;
  value: Value;
  /** Their values differ as text. */
  options: readonly { value: Value; label: string }[];
  onValueChange: (value: Value) => void;
}

/** A labelled choice among a few values. */
export function SegmentedRow<Value>({ label, sublabel, value, options, onValueChange }: Props<Value>) {
  return (
    <View style={styles.row}>
      <AppText style={styles.label}>{label}</AppText>
      {!!sublabel && (
        <AppText size="xs" style={styles.sublabel}>
          {sublabel}
        </AppText>
      )}
      <View style={styles.track}>
        {options.map((option) => {
          const selected = option.value === value;
          return (
            <AppPressable
              key={String(option.value)}
              accessibilityRole="button"
              accessibilityLabel={option.label}
              accessibilityState={{ selected }}
              android_ripple={selected ? undefined : { color: greys.outline }}
              hitSlop={4}
              onPress={() => onValueChange(option.value)}
              style={({ pressed }) => [
                styles.segment,
                selected ? styles.selected : pressed && styles.pressed,
              ]}
            >
              <AppText
                size="sm"
                numberOfLines={1}
                adjustsFontSizeToFit
                style={[styles.label, !selected && styles.unselected]}
              >
                {option.label}
              </AppText>
            </AppPressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 10 },
  label: { color: greys.ink, fontWeight: '500' },
  sublabel: { marginTop: 2, color: greys.muted, lineHeight: 17 },
  track: { flexDirection: 'row', marginTop: 8, padding: 3, borderRadius: 10, backgroundColor: greys.fill },
  segment: { flex: 1, minHeight: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  selected: { backgroundColor: '#FFFFFF', boxShadow: '0 1px 2px rgba(17, 24, 39, 0.1)' },
  pressed: { backgroundColor: greys.line, opacity: 0.85 },
  unselected: { color: greys.body },
});
