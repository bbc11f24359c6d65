import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon } from '@/components/design-system/icons';
import { INTERACTIVE_ICON_SIZE } from '@/components/design-system/interactiveIcon';

const BUTTON_SIZE = 38;

interface Props {
  title: string;
  onBack: () => void;
  backTestID?: string;
  /** A round button at the right. */
  action?: ReactNode;
}

/** The head of a page in the home tab: its way back, and its title in the middle. */
export function TitleBar({ title, onBack, backTestID, action }: Props) {
  const t = useTranslations('common');
  return (
    <View style={styles.row}>
      <IconAction size={BUTTON_SIZE} accessibilityLabel={t('goBack')} onPress={onBack} testID={backTestID}>
        <ChevronLeftIcon size={INTERACTIVE_ICON_SIZE} color={greys.ink} />
      </IconAction>
      <AppText accessibilityRole="header" size={17} numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      <View style={styles.action}>{action}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 8,
    pointerEvents: 'box-none',
  },
  title: { flex: 1, textAlign: 'center', fontWeight: '700', color: greys.ink, pointerEvents: 'none' },
  action: { width: BUTTON_SIZE },
});
