import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { ChevronLeftIcon } from '@/components/design-system/icons';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';

export function BackBar({ onBack }: { onBack: () => void }) {
  const t = useTranslations('common');
  return (
    <SafeAreaView edges={['top', 'left']} style={styles.bar}>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('goBack')}
        onPress={onBack}
        style={styles.back}
      >
        <ChevronLeftIcon size={24} color="#111" />
      </AppPressable>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: '#FFFFFF' },
  back: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
});
