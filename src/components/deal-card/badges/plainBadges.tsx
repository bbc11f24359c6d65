import { PRODUCT_TAG_BACKGROUND_COLOR, PRODUCT_TAG_TEXT_COLOR } from '@korvanta/constants/badges';
import { resolveSeasonalTagIcon, resolveSeasonalTagIconColor } from '@korvanta/utils/deals/seasonalTags';

import type { SeasonalTag } from './dealBadgeFacts';
import { Badge, type BadgeProps } from '../Badge';

export const findSeasonalTag = (tags: readonly SeasonalTag[] | undefined, id: string) =>
  tags?.find((tag) => String(tag.id) === id);

/** A campaign in its own words and colours. */
export function SeasonalTagBadge({ tag, ...look }: { tag: SeasonalTag } & BadgeProps) {
  return (
    <Badge
      text={tag.badge_text}
      icon={resolveSeasonalTagIcon(tag.icon)}
      backgroundColor={tag.background_colors?.[0] || PRODUCT_TAG_BACKGROUND_COLOR}
      textColor={tag.text_color?.trim() || PRODUCT_TAG_TEXT_COLOR}
      iconColor={resolveSeasonalTagIconColor({ textColor: tag.text_color })}
      {...look}
    />
  );
}

/** What a retailer says of its product, where we have no badge for it. */
export function RetailerLabelBadge(props: BadgeProps) {
  return (
    <Badge
      icon="badge-check"
      backgroundColor={PRODUCT_TAG_BACKGROUND_COLOR}
      textColor={PRODUCT_TAG_TEXT_COLOR}
      {...props}
    />
  );
}
