import { apiClient } from './client';
import { createEndpoints } from './endpoints/createEndpoints';

/** Everything the app asks of the deal backend. */
export const api = createEndpoints(apiClient);

export {
  API_GATEWAY_URL,
  BLUE_VANDRELL_URL,
  COMMUNITY_CATEGORIES,
  NEWEST_VANDRELL_URL,
  STAGING_VANDRELL_URL,
  WEB_API_BASE_URL as WEB_API_URL,
} from '@korvanta/constants';

export * from './backendTargets';
export { applyBackendUrlFlag } from './backendUrlFlag';
export { isDevelopment } from './build';
export { ApiClient, apiClient, createApiClient } from './client';
export { type ApiConfig, createApiConfig, DEFAULT_API_CONFIG, validateApiConfig } from './config';
export * from './errors';
export * from './interceptors/authorization';
export * from './interceptors/generic';
export { InterceptorManagerImpl } from './interceptors/InterceptorManager';
export * from './interceptors/logging';
export { createSearchPrincipalInterceptor, createUserIdHeaderInterceptor } from './interceptors/principal';
export * from './interceptors/replyMemories';
export * from './interceptors/sets';
export { createSlowRequestInterceptor } from './interceptors/slowRequest';
export * from './interceptors/stamps';
export {
  createSuggestionRerankerVariantInterceptor,
  createTop50VariantInterceptor,
} from './interceptors/variants';
export { fetchMarketplaceCapabilities, isMarketServed } from './marketplace/capabilities';
export { normalizeCatalogResponse, preserveCatalogCurrency } from './marketplace/catalog';
export { fetchPreviewBackends, type PreviewBackend } from './previewBackends';
export { pathSegment } from './query';
export { redactBody, redactHeaders, redactQuery, stripErrorBodyExcerpt } from './redaction';
export type * from './types';

export * from './endpoints/aisles';
export * from './endpoints/blog';
export * from './endpoints/brands';
export * from './endpoints/calendar';
export * from './endpoints/collections';
export * from './endpoints/comments';
export * from './endpoints/community';
export type * from './endpoints/communityFeed';
export type * from './endpoints/communityPosts';
export { type Api, createEndpoints } from './endpoints/createEndpoints';
export * from './endpoints/dealQueries';
export * from './endpoints/deals';
export * from './endpoints/deeplink';
export * from './endpoints/favorites';
export { type DealsByKey, transformPlatformDeal } from './endpoints/rawDealLists';
export * from './endpoints/savings';
export * from './endpoints/search';
export * from './endpoints/tracking';
export * from './endpoints/userHistory';
export * from './endpoints/webApi';
