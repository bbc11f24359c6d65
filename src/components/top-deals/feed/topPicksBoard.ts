import { TOP_PICKS_SLUG } from '@/lib/deals/topPicksSource';
import { marketBoardSlug } from '@/lib/market-boards/boards';
import { getMarketplaceCapabilities, getSelectedMarket } from '@korvanta/marketplace';

/** Today's best deals among the tab's collections: markets without the catalog of collections call them by their own name. */
export const topPicksBoard = (): string =>
  marketBoardSlug(TOP_PICKS_SLUG, getMarketplaceCapabilities(getSelectedMarket()));
