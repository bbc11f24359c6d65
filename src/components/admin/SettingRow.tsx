import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ToggleSwitch } from '@/components/design-system/ToggleSwitch';

export interface SettingRowProps {
  label: string;
  sublabel?: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
}

/** A labelled switch of the admins' and developers' screens. */
export function SettingRow({ label, sublabel, ...toggle }: SettingRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText style={styles.label}>{label}</AppText>
        {!!sublabel && (
          <AppText size="xs" style={styles.sublabel}>
            {sublabel}
          </AppText>
        )}
      </View>
      <ToggleSwitch {...toggle} accessibilityLabel={label} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  texts: { flex: 1, gap: 2 },
  label: { color: greys.ink, fontWeight: '500' },
  sublabel: { color: greys.muted, lineHeight: 17 },
});
