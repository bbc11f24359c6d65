import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { PrimaryAction } from '@/components/design-system/primary-action';
import { useShoppingPreferencesEnabled } from '@/hooks/useDealPreferences';

import type { SheetState } from '../useFilterSheet';

/** Leads from the stores of one list to the stores that a shopper always or never wants. */
export function ManagePreferences({ sheet }: { sheet: SheetState }) {
  const t = useTranslations('components.dealPreferences');
  if (!useShoppingPreferencesEnabled()) return null;

  function manage() {
    if (!sheet.visible) return;
    sheet.onClose();
    router.push('/(profile)/shopping-preferences');
  }

  return (
    <View style={styles.block}>
      <PrimaryAction size="compact" label={t('manage')} onPress={manage} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginTop: 24 } });
