import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { BLUR_BACKDROP_INK, BlurBackdrop } from '@/components/design-system/BlurBackdrop';
import { FavoriteIconButton } from '@/components/design-system/FavoriteIconButton';
import { UNREAD_PROPS } from '@/lib/platform/keyboard-and-reader/readerReach';
import { formatHumanReadable } from '@korvanta/utils/formats';

import { type DealHeartProps, useDealHeart } from './marks/useDealHeart';

export interface CardLikeButtonProps extends DealHeartProps {
  showZeroCount?: boolean;
}

/** The heart with its count on a pill, over a card's picture. A deal without a product cannot be liked. */
export function LikeButton(props: CardLikeButtonProps) {
  const { deal, color = BLUR_BACKDROP_INK, style, showZeroCount = false } = props;
  const { heart, count } = useDealHeart(props);
  if (!deal.asin) return null;
  const showsCount = count > 0 || showZeroCount;
  return (
    <BlurBackdrop style={[styles.pill, showsCount && styles.withCount]}>
      <FavoriteIconButton
        {...heart}
        recycleKey={deal.asin}
        color={color}
        style={[styles.heart, style]}
        testID="like-button"
      />
      {showsCount && (
        <AppText {...UNREAD_PROPS} size="xs" style={styles.count}>
          {formatHumanReadable(count)}
        </AppText>
      )}
    </BlurBackdrop>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', paddingLeft: 2, paddingRight: 2 },
  withCount: { paddingRight: 8 },
  heart: { zIndex: 1 },
  count: { fontSize: 11, lineHeight: 13, fontWeight: '500', color: BLUR_BACKDROP_INK },
});
