import { StyleSheet } from 'react-native';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { type BadgeConfig, type BadgeId, DEAL_TYPE_BADGE_CONFIGS } from '@korvanta/constants/badges';
import { getBadgeConfig } from '@korvanta/utils/deals/badgeConfigs';

import { Badge, type BadgeProps, type BadgeSize } from './Badge';
import { useBadgeTexts } from './badges/useBadgeTexts';

export interface TypedBadgeProps {
  type: BadgeId;
  /** Takes the place of the type's own text. */
  text?: string;
  translateParams?: Record<string, string | number>;
  size?: BadgeSize;
  /** Off by default for the ways to claim a discount, on for all others. */
  withBackground?: boolean;
  withIcon?: boolean;
  /** A text of more letters than this takes the icon's room. */
  longestBesideIcon?: number;
  maxWidth?: number;
  /** Laid over everything. */
  overrides?: BadgeProps;
}

/** Their texts hold a figure; without one they go by their name. */
const NEEDS_FIGURE: readonly BadgeId[] = ['bought_past_month', 'top_deals_position'];

/** The badge of a type, in that type's words and colours. */
export function TypedBadge({
  type,
  text,
  translateParams,
  size,
  withBackground,
  withIcon = true,
  longestBesideIcon = Infinity,
  maxWidth,
  overrides,
}: TypedBadgeProps) {
  const t = useBadgeTexts();
  const config = getBadgeConfig(type);
  if (!config) {
    logger.error({ context: LOG_CONTEXTS.UI }, '[TypedBadge] Badge config not found', { type, text });
    return null;
  }

  const isTranslated = config.translationKey && (translateParams || !NEEDS_FIGURE.includes(type));
  const isDealType = type in DEAL_TYPE_BADGE_CONFIGS;
  const isPill = withBackground ?? !isDealType;
  const label = text || (isTranslated ? t(config.translationKey, translateParams) : config.name);
  return (
    <Badge
      text={label}
      {...(withIcon && label.length <= longestBesideIcon && iconOf(config, size))}
      size={size ?? config.size}
      withBackground={isPill}
      backgroundColor={config.colors.background}
      borderColor={config.colors.border}
      textColor={config.colors.text}
      textStyle={isDealType && !isPill ? styles.inline : undefined}
      maxWidth={maxWidth}
      {...overrides}
    />
  );
}

function iconOf({ id, icon, iconSize, colors }: BadgeConfig, size: BadgeSize | undefined): BadgeProps {
  if (id === 'amazons_choice') return { icon: 'star-award', iconColor: colors.icon };
  return { icon, iconColor: colors.icon, iconSize: size ? undefined : iconSize };
}

/** "+3" for the badges that a row holds back. */
export function OverflowBadge({ count, overrides }: { count: number; overrides?: BadgeProps }) {
  return <TypedBadge type="overflow" text={`+${count}`} overrides={overrides} />;
}

const styles = StyleSheet.create({ inline: { fontSize: 13, fontWeight: '700' } });
