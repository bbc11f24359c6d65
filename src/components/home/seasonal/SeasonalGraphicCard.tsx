import { type Href, router } from 'expo-router';
import { useLocale, useTranslations } from 'use-intl';

import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { liveCollectionLink, localizeLink } from '@/lib/market-boards/links';
import { pushOnce } from '@/lib/navigation/moves';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { safeLinkRoute } from '@/lib/navigation/routableHref';
import { openUrl } from '@/lib/platform/openUrl';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { openInAppBrowser } from '@/lib/platform/webBrowser';
import { isPromoCodesCard } from '@/lib/seasonal/cardContent';
import type { Collection, CollectionGraphic } from '@korvanta/api';
import { resolveGraphicVideoURL } from '@korvanta/collections/seasonalRules';

import { GraphicCardFace } from './GraphicCardFace';
import { RAIL_CARD_FRAME } from './railLayout';
import { SeasonalGraphicVideo } from './SeasonalGraphicVideo';
import type { RailPlace } from './useIsPlaying';
import { usePictureTurn } from './usePictureTurn';

interface Props extends RailPlace {
  category: Collection;
  graphic: CollectionGraphic;
  /** For a graphic without a link. */
  handleShopNowPress: (collection: Collection) => void;
}

/** The rail's card for a designed picture, with its silent film where it has one. */
export function SeasonalGraphicCard({ category, graphic, handleShopNowPress, ...place }: Props) {
  const t = useTranslations('exploreFeed.errors');
  const { giveaways } = useMarketplaceCapabilities().features;
  const pictureTurn = usePictureTurn(place.railOffset);
  const film = resolveGraphicVideoURL(graphic, useLocale());

  function open() {
    const { link } = graphic;
    if (isPromoCodesCard(category)) return runWithNavigationLock(() => router.navigate('/home/promo-codes'));
    if (!link) return handleShopNowPress(category);
    if (!link.startsWith('http')) return pushOnce(safeLinkRoute(liveCollectionLink(link)) as Href);
    // The system would hand our own site's link back to the app, which has no such page in this market.
    const staysInside = !giveaways && !!localizeLink(link).pathname;
    (staysInside ? openInAppBrowser(link) : openUrl(link)).catch(() => showSystemAlert(t('linkUnavailable')));
  }

  return (
    <GraphicCardFace
      category={category}
      graphic={graphic}
      onPress={open}
      pictureTurn={pictureTurn}
      hint=". You can also tap on individual products."
      style={[RAIL_CARD_FRAME, { width: place.width, height: place.height }]}
    >
      {!!film && <SeasonalGraphicVideo key={film} uri={film} {...place} />}
    </GraphicCardFace>
  );
}
