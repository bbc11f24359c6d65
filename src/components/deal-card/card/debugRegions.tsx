import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';

import { LOG_CONTEXTS, logger } from '@/lib/logger';

const DEAL_CARD_DEBUG_TINTS = {
  imageArea: 'rgba(0, 200, 255, 0.18)',
  contentArea: 'rgba(255, 220, 0, 0.10)',
  metadata: 'rgba(255, 100, 200, 0.22)',
  title: 'rgba(160, 100, 255, 0.22)',
  pricingBlock: 'rgba(50, 220, 100, 0.18)',
  discountRow: 'rgba(50, 220, 100, 0.30)',
  priceRow: 'rgba(0, 180, 80, 0.28)',
  bottomBadges: 'rgba(255, 150, 0, 0.28)',
  promoCta: 'rgba(255, 50, 50, 0.25)',
  percentageBadge: 'rgba(220, 50, 50, 0.45)',
  priceNew: 'rgba(50, 220, 100, 0.55)',
  priceOld: 'rgba(180, 180, 180, 0.55)',
};

type Region = keyof typeof DEAL_CARD_DEBUG_TINTS;

export function logRegion(region: Region | 'card', asin: string, event: LayoutChangeEvent, more = ''): void {
  const { width, height } = event.nativeEvent.layout;
  if (height === 0) return;
  logger.log(
    { context: LOG_CONTEXTS.DEAL_CARD_LAYOUT },
    `[DealCard:debug] region=${region} asin=${asin || '?'} w=${width.toFixed(1)} h=${height.toFixed(1)}${more}`,
  );
}

/** Marks a region of a card. A function and not a component, so that it costs nothing outside debug mode. */
export type MarkRegion = (region: Region, content: ReactNode, style?: StyleProp<ViewStyle>) => ReactNode;

export const unmarked: MarkRegion = (_, content) => content;

const OUTLINED: readonly Region[] = ['percentageBadge', 'priceNew', 'priceOld'];

/** Tints each region, or outlines it where it is a single text, and logs its size. */
export function regionMarker(asin: string): MarkRegion {
  return function mark(region, content, style) {
    const tint = DEAL_CARD_DEBUG_TINTS[region];
    return (
      <View
        style={[
          OUTLINED.includes(region) ? { borderWidth: 1, borderColor: tint } : { backgroundColor: tint },
          style,
        ]}
        onLayout={(event) => logRegion(region, asin, event)}
      >
        {content}
      </View>
    );
  };
}
