import { type Href, router } from 'expo-router';

import { liveCollectionLink } from '@/lib/market-boards/links';
import { safeLinkRoute } from '@/lib/navigation/routableHref';
import { openUrl } from '@/lib/platform/openUrl';
import { isPromoCodesCard } from '@/lib/seasonal/cardContent';
import type { Collection, CollectionGraphic } from '@korvanta/api';

import { GraphicCardFace } from '../seasonal/GraphicCardFace';
import { SEASONAL_CARD_CONSTANTS } from '../seasonal/railLayout';

interface Props {
  category: Collection;
  graphic?: CollectionGraphic | null;
  /** For a graphic without a link. */
  onPress: (category: Collection) => void;
  width?: number;
  height?: number;
}

/** The lighter graphic card, for a rail of one's own: no film, no shadow, and unscaled. */
export function SeasonalGraphicCard({ category, graphic, onPress, width, height }: Props) {
  if (!graphic?.width || !graphic.height) return null;
  const { link } = graphic;

  function open() {
    if (isPromoCodesCard(category)) router.push('/home/promo-codes');
    else if (!link) onPress(category);
    else if (link.startsWith('http')) openUrl(link).catch(() => {});
    else router.push(safeLinkRoute(liveCollectionLink(link)) as Href);
  }

  const style = {
    width: width || Number(graphic.width),
    height: height || Number(graphic.height),
    borderRadius: SEASONAL_CARD_CONSTANTS.CARD_BORDER_RADIUS,
    borderCurve: 'continuous',
  } as const;
  return <GraphicCardFace category={category} graphic={graphic} onPress={open} style={style} />;
}
