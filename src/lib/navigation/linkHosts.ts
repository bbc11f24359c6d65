import { ATTRIBUTION_LINK_HOST, ATTRIBUTION_SERVICE_LINK_HOST, getEnv, WEB_HOST } from '@korvanta/constants';

export const WEB_ORIGIN = `https://${WEB_HOST}`;

/** The hosts of the product's web site. Other markets have subdomains of it. */
export const KORVANTA_DOMAINS: readonly string[] = [WEB_HOST, `www.${WEB_HOST}`];

/** Links on these hosts are opened by the attribution service. */
export const ONELINK_DOMAINS: readonly string[] = [
  ATTRIBUTION_SERVICE_LINK_HOST,
  ATTRIBUTION_LINK_HOST,
  getEnv(['NEXT_PUBLIC_SECOND_ATTRIBUTION_LINK_HOST'], `go.${WEB_HOST}`),
];

/** Short links in text messages, which lead on to the real one. */
export const KLAVIYO_SMS_LINK_HOSTS: readonly string[] = [
  getEnv(['NEXT_PUBLIC_SMS_LINK_HOST'], `sms.${WEB_HOST}`),
];
