import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { FavoriteIconButton } from '@/components/design-system/FavoriteIconButton';
import { greys } from '@/components/design-system/greys';
import { UNREAD_PROPS } from '@/lib/platform/keyboard-and-reader/readerReach';
import { formatHumanReadable } from '@korvanta/utils/formats';

import { type DealHeartProps, useDealHeart } from './marks/useDealHeart';

export interface ActionsLikeButtonProps extends DealHeartProps {
  direction?: 'horizontal' | 'vertical';
  textSize?: ComponentProps<typeof AppText>['size'];
  countColor?: string;
  countFontSize?: number;
  hideCount?: boolean;
  /** Without it a count of 0 is invisible, and keeps its room. */
  hideEmptyCount?: boolean;
  testID?: string;
}

/** The heart with its count beside or below it, among a deal's actions. A deal without a product has none. */
export function LikeButton(props: ActionsLikeButtonProps) {
  const { deal, color = greys.label, textSize = 'sm', countColor, countFontSize } = props;
  const { heart, count } = useDealHeart(props);
  if (!deal.asin) return null;
  const isVertical = props.direction === 'vertical';
  const isEmpty = count === 0;
  return (
    <Box style={[isVertical ? styles.column : styles.row, props.style]}>
      <FavoriteIconButton
        recycleKey={deal.asin}
        {...heart}
        color={color}
        style={styles.heart}
        testID={props.testID}
      />
      {!props.hideCount && !(props.hideEmptyCount && isEmpty) && (
        <AppText
          {...UNREAD_PROPS}
          size={textSize}
          aria-hidden={isEmpty || undefined}
          style={[
            styles.count,
            isVertical && styles.countBelow,
            countColor !== undefined && { color: countColor },
            countFontSize !== undefined && { fontSize: countFontSize, lineHeight: countFontSize + 2 },
            isEmpty && styles.invisible,
          ]}
        >
          {formatHumanReadable(count)}
        </AppText>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  column: { alignItems: 'center' },
  heart: { padding: 0 },
  count: { minWidth: 18, fontWeight: '500', textAlign: 'left', color: greys.body },
  countBelow: { fontSize: 10, lineHeight: 12, textAlign: 'center' },
  invisible: { color: 'transparent' },
});
