import { BLUR_BACKDROP_INK } from '@/components/design-system/BlurBackdrop';
import { greys } from '@/components/design-system/greys';

import { type ActionsLikeButtonProps, LikeButton } from './ActionsLikeButton';

const LOOKS = {
  picture: {
    size: 32,
    color: BLUR_BACKDROP_INK,
    countColor: BLUR_BACKDROP_INK,
    countFontSize: 12,
    hideEmptyCount: true,
  },
  priceRow: { size: 24, color: greys.muted },
};

/** The heart of a deal's slide, over its picture or in the row of its price. */
export function SlideLikeButton({
  placement,
  ...props
}: ActionsLikeButtonProps & { placement: keyof typeof LOOKS }) {
  return <LikeButton {...props} {...LOOKS[placement]} direction="vertical" testID="like-button" />;
}
