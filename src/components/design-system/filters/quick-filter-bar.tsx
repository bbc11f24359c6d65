import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { surfaceChannels } from '../glass/surfaceVeil';
import { LinearGradient } from '../LinearGradient';
import { ALL_FILTERS_BUTTON_SIZE, AllFiltersButton } from './AllFiltersButton';
import { FilterRow, type FilterRowProps } from './filter-row';

interface QuickFilterBarProps extends Pick<
  FilterRowProps,
  'children' | 'backdrop' | 'gutter' | 'insetY' | 'style' | 'testID'
> {
  /** Pins the button for all filters to the end of the bar. */
  onOpenFilters?: () => void;
  /** Stands in that button's place; `actionSize` is then its width. */
  action?: ReactNode;
  actionSize?: number;
  actionTestID?: string;
  /** What the pills fade into before the action: three or six hexadecimal digits. */
  surfaceColor?: string;
}

const BEFORE_ACTION = 8;
const AFTER_ACTION = 16;

/** A row of filters whose way to all of them stays in place while the pills scroll. */
export function QuickFilterBar({
  onOpenFilters,
  action,
  actionSize = ALL_FILTERS_BUTTON_SIZE,
  actionTestID,
  surfaceColor = '#FFFFFF',
  ...row
}: QuickFilterBarProps) {
  const pinned =
    action ??
    (onOpenFilters && <AllFiltersButton onPress={onOpenFilters} size={actionSize} testID={actionTestID} />);
  if (!pinned) return <FilterRow {...row} sharesOffset />;

  const channels = surfaceChannels(surfaceColor, [255, 255, 255]).join(', ');
  return (
    <FilterRow
      {...row}
      sharesOffset
      clipped
      trailing={<View style={styles.action}>{pinned}</View>}
      overlay={
        <LinearGradient
          colors={[0, 0.8, 1].map((alpha) => `rgba(${channels}, ${alpha})`)}
          locations={[0, 0.58, 1]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={[styles.fade, { right: BEFORE_ACTION + actionSize + AFTER_ACTION }]}
          testID={row.testID && `${row.testID}-action-fade`}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'row', paddingLeft: BEFORE_ACTION, paddingRight: AFTER_ACTION, zIndex: 3 },
  fade: { position: 'absolute', top: 0, bottom: 0, width: 36, zIndex: 2, pointerEvents: 'none' },
});
