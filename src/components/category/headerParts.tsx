import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon } from '@/components/design-system/icons';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';

interface BackButtonProps {
  onPress: () => void;
  testID?: string;
}

export function BackButton(props: BackButtonProps) {
  const t = useTranslations('common');
  return (
    <IconAction {...props} size={SEARCH_BAR_HOME_HEIGHT} accessibilityLabel={t('goBack')}>
      <ChevronLeftIcon size={20} color={greys.muted} />
    </IconAction>
  );
}

/** The line of round controls at the top of a page. */
export function HeaderRow({ children, testID }: PropsWithChildren<{ testID?: string }>) {
  return (
    <View style={styles.row} testID={testID}>
      {children}
    </View>
  );
}

/** Takes the room that the controls of a line leave. */
export function HeaderFill({ children }: PropsWithChildren) {
  return <View style={styles.fill}>{children}</View>;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    height: SEARCH_BAR_HOME_HEIGHT,
    marginTop: 10.5,
    marginHorizontal: 14,
    pointerEvents: 'box-none',
  },
  fill: { flex: 1, minWidth: 0 },
});
