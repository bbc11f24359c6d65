import { StyleSheet, View } from 'react-native';

import { AlertText } from '@/components/design-system/AlertText';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';

interface Props {
  message: string;
  retryLabel: string;
  onRetry: () => void;
}

export function LoadFailure({ message, retryLabel, onRetry }: Props) {
  return (
    <View style={styles.block}>
      <AlertText style={styles.message}>{message}</AlertText>
      <View style={styles.action}>
        <PrimaryAction label={retryLabel} onPress={onRetry} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { minHeight: 360, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 16 },
  message: { textAlign: 'center', color: greys.body },
  action: { width: '100%', maxWidth: 220 },
});
