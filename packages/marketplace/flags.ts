import type { Market } from './markets';

/** Build switch. When off, the whole app runs in the US market. */
export const PUBLIC_MARKET_SELECTION_ENABLED: boolean = true;

/** The beta markets that the backend serves. Filled at start, once they have been asked for. */
export const BETA_MARKET_ENABLED: Partial<Record<Market, boolean>> = {};
