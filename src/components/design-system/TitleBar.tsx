import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from './AppText';
import { greys } from './greys';
import { IconAction } from './icon-action';
import { ChevronLeftIcon } from './icons';
import { INTERACTIVE_ICON_SIZE } from './interactiveIcon';

export const TITLE_BAR_HEIGHT = 52;

const BUTTON = { size: 38 };
const LARGE_BUTTON = { size: 40, hitSlop: 10 };

interface Props {
  title?: string;
  onBack: () => void;
  /** In place of "Go back". */
  backLabel?: string;
  backTestID?: string;
  largeButton?: boolean;
  /** A round button at the right. */
  action?: ReactNode;
}

/** The head of a page: its way back, and a title in the middle. */
export function TitleBar({ title, onBack, backLabel, backTestID, largeButton, action }: Props) {
  const t = useTranslations('common');
  return (
    <View style={styles.row}>
      <View style={styles.end}>
        <IconAction
          {...(largeButton ? LARGE_BUTTON : BUTTON)}
          accessibilityLabel={backLabel ?? t('goBack')}
          onPress={onBack}
          testID={backTestID}
        >
          <ChevronLeftIcon size={INTERACTIVE_ICON_SIZE} color={greys.ink} />
        </IconAction>
      </View>
      {title !== undefined && (
        <AppText accessibilityRole="header" size={17} numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
      )}
      <View style={styles.end}>{action}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: TITLE_BAR_HEIGHT,
    paddingHorizontal: 16,
    paddingTop: 4,
    paddingBottom: 8,
    pointerEvents: 'box-none',
  },
  title: { flex: 1, textAlign: 'center', fontWeight: '700', color: greys.ink, pointerEvents: 'none' },
  // Buttons of either size have their middle in the same place.
  end: { width: LARGE_BUTTON.size, alignItems: 'center' },
});
