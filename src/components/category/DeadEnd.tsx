import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { TextLink } from '@/components/design-system/TextLink';

interface Props {
  message: string;
  backLabel: string;
  onBack: () => void;
}

/** In place of a page whose link names nothing that can be shown. */
export function DeadEnd({ message, backLabel, onBack }: Props) {
  return (
    <SafeAreaView style={styles.page}>
      <AppText accessibilityRole="header" size="lg" style={styles.message}>
        {message}
      </AppText>
      <TextLink onPress={onBack} style={styles.link}>
        {backLabel}
      </TextLink>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: '#FFFFFF' },
  message: { fontWeight: '600', textAlign: 'center' },
  link: { padding: 14 },
});
