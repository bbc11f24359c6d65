import { getMarketplaceCapabilities, MARKETS } from '@korvanta/marketplace';

import { KLAVIYO_SMS_LINK_HOSTS, KORVANTA_DOMAINS, ONELINK_DOMAINS } from './linkHosts';

/** The web site, as every market has it. */
export const WEB_SITE_HOSTS: readonly string[] = [
  ...new Set([
    ...KORVANTA_DOMAINS,
    ...MARKETS.map(getMarketplaceCapabilities).flatMap(({ hosts, beta_host }) => [...hosts, beta_host]),
  ]),
];

/** Phones open links on these hosts in the app: `app.config.ts` claims them. */
export const CLAIMED_HOSTS: readonly string[] = [
  ...WEB_SITE_HOSTS,
  ...ONELINK_DOMAINS,
  ...KLAVIYO_SMS_LINK_HOSTS,
];

export const isClaimed = (link: string): boolean =>
  link.startsWith('https:') && URL.canParse(link) && CLAIMED_HOSTS.includes(new URL(link).hostname);
