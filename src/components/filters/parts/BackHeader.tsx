import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon } from '@/components/design-system/icons';

import { sheetColumn } from './FilterSheetHeader';

/** The top of a sheet that is nearly a page; the children stand at its end. */
export function BackHeader({
  title,
  onBack,
  children,
}: PropsWithChildren<{ title: string; onBack: () => void }>) {
  const t = useTranslations('common');
  return (
    <View style={[sheetColumn, styles.row]}>
      <IconAction accessibilityLabel={t('goBack')} onPress={onBack}>
        <ChevronLeftIcon size={20} color={greys.label} />
      </IconAction>
      <AppText accessibilityRole="header" size="xl" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 2, paddingBottom: 12 },
  title: { flex: 1, color: greys.title },
});
