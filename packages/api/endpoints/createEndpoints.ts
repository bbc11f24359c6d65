import { getSelectedMarket, type Market } from '@korvanta/marketplace';

import type { ApiClient } from '../client';
import { categoryEndpoints } from './aisles';
import { blogEndpoints } from './blog';
import { brandsEndpoints } from './brands';
import { calendarEndpoints, foodDealEndpoints } from './calendar';
import { collectionsEndpoints } from './collections';
import { commentsEndpoints } from './comments';
import { communityEndpoints } from './community';
import { dealsEndpoints } from './deals';
import { deeplinkEndpoints } from './deeplink';
import { bindEndpoints } from './endpointTable';
import { favoritesEndpoints } from './favorites';
import { userSavingsEndpoints } from './savings';
import { aiSearchEndpoints, searchEndpoints, trendingEndpoints } from './search';
import { attributionEndpoints, dealImpressionsEndpoints, dealInteractionsEndpoints } from './tracking';
import { userHistoryEndpoints } from './userHistory';
import { promoEndpoints, reportEndpoints, visitEndpoints } from './webApi';
import { fetchMarketplaceCapabilities } from '../marketplace/capabilities';

/** Everything that the deal backend can be asked, through one client. */
export const createEndpoints = (client: ApiClient) => ({
  marketplace: {
    get: (market: Market = getSelectedMarket()) => fetchMarketplaceCapabilities(client, market),
  },
  deals: bindEndpoints(dealsEndpoints, client),
  dealImpressions: bindEndpoints(dealImpressionsEndpoints, client),
  dealInteractions: bindEndpoints(dealInteractionsEndpoints, client),
  userHistory: bindEndpoints(userHistoryEndpoints, client),
  savings: bindEndpoints(userSavingsEndpoints, client),
  collections: bindEndpoints(collectionsEndpoints, client),
  aiSearch: bindEndpoints(aiSearchEndpoints, client),
  trending: bindEndpoints(trendingEndpoints, client),
  promo: bindEndpoints(promoEndpoints, client),
  report: bindEndpoints(reportEndpoints, client),
  visits: bindEndpoints(visitEndpoints, client),
  brands: bindEndpoints(brandsEndpoints, client),
  search: bindEndpoints(searchEndpoints, client),
  deeplink: {
    // Only a hand-off needs these, so they are no part of the start.
    resolveBestBuyRedirect: async (href: string, platform?: 'ios' | 'android') =>
      (await import('../redirects/bestBuy')).resolveBestBuyRedirect(href, platform),
    resolveWalmartRedirect: async (href: string) =>
      (await import('../redirects/walmart')).resolveWalmartRedirect(href),
    ...bindEndpoints(deeplinkEndpoints, client),
  },
  attribution: bindEndpoints(attributionEndpoints, client),
  blog: bindEndpoints(blogEndpoints, client),
  foodDeals: bindEndpoints(foodDealEndpoints, client),
  calendar: bindEndpoints(calendarEndpoints, client),
  categories: bindEndpoints(categoryEndpoints, client),
  favorites: bindEndpoints(favoritesEndpoints, client),
  comments: bindEndpoints(commentsEndpoints, client),
  community: bindEndpoints(communityEndpoints, client),
});

export type Api = ReturnType<typeof createEndpoints>;
