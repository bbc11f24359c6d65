import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import type { IconComponent } from '@/components/design-system/icons';

import { look } from './look';

interface Props {
  label: string;
  accessibilityLabel?: string;
  icon?: IconComponent;
  /** What it reads, beside a spinner, while its action runs. */
  busyLabel?: string | false;
  disabled?: boolean;
  onPress: () => void;
}

/** The black button of a tool. */
export function ToolButton({ label, accessibilityLabel = label, icon: Icon, busyLabel, ...press }: Props) {
  return (
    <GamifiedCTAButton {...press} accessibilityLabel={accessibilityLabel} loading={!!busyLabel}>
      <View style={look.line}>
        {busyLabel ? <ActivityIndicator color="#FFFFFF" /> : Icon && <Icon size={18} color="#FFFFFF" />}
        <AppText style={styles.label}>{busyLabel || label}</AppText>
      </View>
    </GamifiedCTAButton>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, fontSize: 15, fontWeight: '700', color: '#FFFFFF' },
});
