import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { ToggleSwitch } from '../ToggleSwitch';
import { ExampleStack } from './exampleParts';
import { greys } from '../greys';

export default function ToggleSwitchExample() {
  const t = useTranslations('native.designSystem');
  const [value, setValue] = useState(true);
  const row = (label: string, on: boolean, disabled = false) => (
    <View style={styles.row}>
      <AppText size="sm" style={styles.label}>
        {label}
      </AppText>
      <ToggleSwitch
        value={on}
        onValueChange={() => setValue(!value)}
        disabled={disabled}
        accessibilityLabel={label}
      />
    </View>
  );
  return (
    <ExampleStack>
      {row(t('filterSheetToggleLabel'), value)}
      {row(t('filterSheetToggleHint'), !value)}
      {row(t('disabledAction'), true, true)}
    </ExampleStack>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  label: { flex: 1, color: greys.ink },
});
