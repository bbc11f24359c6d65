import type { Market } from '@korvanta/marketplace';

/**
 * What the choice of the market leaves in the preferences store, beside the chosen market itself. It carries
 * a change of market over the start of the app that completes it.
 */
export const MARKET_RECORDS = {
  /** true: the market changed, and the old one's caches are still there. */
  RESET_PENDING: 'marketplace:reset-pending',
  /** A path to open once the app runs in its market. */
  PENDING_LINK: 'marketplace:pending-link',
  /** true: the shopper's country chose the market, and the shopper doesn't know yet. */
  GEO_NOTICE: 'marketplace:geo-notice-pending',
  /** The market that a link took the shopper out of. */
  LINK_NOTICE: 'marketplace:link-notice-pending',
  /** A `PendingMarketSwitch` as JSON. */
  PENDING_SWITCH: 'marketplace:switch-pending',
} as const;

/** A change of market that is still to be reported. */
export interface PendingMarketSwitch {
  from: Market;
  to: Market;
  trigger: string;
}
