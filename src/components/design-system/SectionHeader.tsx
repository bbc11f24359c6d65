import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { triggerSelection } from '@/lib/platform/haptics';

import { AppText } from './AppText';
import { ControlSurface } from './ControlSurface';
import { FavoriteIconButton } from './FavoriteIconButton';
import { greys } from './greys';
import { IconAction } from './icon-action';
import { ChevronRightIcon } from './icons';
import {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from './interactiveIcon';
import { getTextOpticalCenterOffset } from './typography';

const TITLE_SIZE = 24;
const TITLE_LINE_HEIGHT = 30;
const CONTROL_SIZE = 38;

interface SectionAction {
  onPress: () => void;
  accessibilityLabel: string;
}

export interface SectionHeaderProps {
  title?: ReactNode;
  density?: 'default' | 'compact' | 'tight';
  /** The heart that follows the section. */
  favorite?: SectionAction & { selected: boolean };
  viewAll?: SectionAction;
  testID?: string;
}

/** The title of a shelf, with its heart and its way to the full list. */
export function SectionHeader({ title, density = 'default', favorite, viewAll, testID }: SectionHeaderProps) {
  return (
    <View style={[styles.row, styles[density]]} testID={testID}>
      <AppText accessibilityRole="header" size="2xl" style={styles.title}>
        {title}
      </AppText>
      {favorite && (
        <View style={styles.favorite}>
          <ControlSurface borderRadius={CONTROL_SIZE / 2} />
          <FavoriteIconButton {...favorite} style={styles.heart} />
        </View>
      )}
      {viewAll && (
        <IconAction
          accessibilityLabel={viewAll.accessibilityLabel}
          hitSlop={12}
          onPress={() => {
            triggerSelection();
            viewAll.onPress();
          }}
        >
          <ChevronRightIcon
            size={INTERACTIVE_ICON_SIZE}
            color={INTERACTIVE_ICON_COLOR}
            strokeWidth={INTERACTIVE_ICON_STROKE_WIDTH}
          />
        </IconAction>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 14 },
  default: { marginTop: 21, marginBottom: 14 },
  compact: { marginTop: 7, marginBottom: 10.5 },
  tight: {},
  title: {
    flex: 1,
    marginTop: getTextOpticalCenterOffset(TITLE_SIZE, TITLE_LINE_HEIGHT),
    lineHeight: TITLE_LINE_HEIGHT,
    fontWeight: '700',
    color: greys.ink,
  },
  favorite: { width: CONTROL_SIZE, height: CONTROL_SIZE },
  heart: { ...StyleSheet.absoluteFill },
});
