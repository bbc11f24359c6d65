// For its effect: which markets can be chosen has to be known before anybody asks.
import './betaMarkets';

export { getNativeMarketplaceId, persistNativeMarketplacePreference } from './accountMarket';
export { NATIVE_BETA_MARKETS, setBetaMarketServed } from './betaMarkets';
export { initializeNativeMarketplace } from './initialize';
export { hasLinkWaitingForMarket, openLinkInNativeMarketplace } from './links';
export { consumeMarketSwitchNotice, flushPendingMarketSwitch, type MarketSwitchNotice } from './notice';
export type { PendingMarketSwitch } from './records';
export { returnAfterMarketSwitch, switchNativeMarketplace } from './switchMarket';
