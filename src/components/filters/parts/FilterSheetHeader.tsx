import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { XIcon } from '@/components/design-system/icons';

/** On a tablet, a sheet's content stays this narrow. */
export const sheetColumn = {
  width: '100%',
  maxWidth: 800,
  alignSelf: 'center',
  paddingHorizontal: 14,
} as const;

/** A sheet's title and its close button; the children stand before that button. */
export function FilterSheetHeader({
  title,
  onClose,
  children,
}: PropsWithChildren<{ title: string; onClose: () => void }>) {
  const t = useTranslations('common');
  return (
    <View style={[sheetColumn, styles.row]}>
      <AppText accessibilityRole="header" size="xl" numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
      {children}
      <IconAction size={35} accessibilityLabel={t('close')} onPress={onClose}>
        <XIcon size={20} color={greys.label} />
      </IconAction>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 2,
    paddingBottom: 14,
    backgroundColor: '#FFFFFF',
  },
  title: { flex: 1, color: greys.title },
});
