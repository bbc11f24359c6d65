import { marketplaceBentoTiles } from '@/lib/market-boards/tiles';
import { openInAppBrowser } from '@/lib/platform/webBrowser';
import type { MarketplaceCapabilities } from '@korvanta/marketplace';

import { GIVEAWAY_HREF } from './quickActions';

/** A market without giveaways has no screen for them, and is shown the web site's page. */
export async function openGiveawayPage(market: MarketplaceCapabilities): Promise<void> {
  const address = marketplaceBentoTiles([{ href: GIVEAWAY_HREF }], [], market)[0]?.href;
  if (address) await openInAppBrowser(address);
}
