export type { MarketplaceFeature, MarketplaceFeatures } from './features';
export { BETA_MARKET_ENABLED, PUBLIC_MARKET_SELECTION_ENABLED } from './flags';
export {
  GDPR_COUNTRIES,
  isAccountMarketplace,
  isGdprMarket,
  isWritableMarketplace,
  MARKET_HEADER,
  marketForAmazonHost,
  marketForBoardSlug,
  marketForMarketplaceId,
  marketplaceHeaders,
  marketWebOrigin,
} from './lookup';
export {
  DE_MARKETPLACE_ID,
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  MARKETS,
  UK_MARKETPLACE_ID,
  type Market,
  type MarketplaceCapabilities,
} from './markets';
export { isRetailerVisible, parseRetailerStatus } from './retailerStatus';
export {
  getSelectedMarket,
  isBetaMarket,
  isMarket,
  MARKETPLACE_STORAGE_KEY,
  resolveInitialMarket,
  setSelectedMarket,
  subscribeMarket,
} from './selection';
