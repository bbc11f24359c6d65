import { guarded } from '@/lib/guarded';
import type { EventProperties } from '@korvanta/analytics/client';
import { getDealAsin, getStringProp } from '@korvanta/analytics/eventProperties';

import { appsFlyerService } from './AppsFlyerService';
import { recordPowerUserSignal } from './powerUser';

/** Every event goes out; a few under the names that campaigns are measured by. */
function forward(event: string, properties?: EventProperties): void {
  recordPowerUserSignal(event);
  const dealId = getDealAsin(properties);
  const source = getStringProp(properties, 'source');
  const method = getStringProp(properties, 'method');
  if (event === 'clicked_deal_card' && dealId && source) {
    appsFlyerService.trackEvent('deal_click', { deal_id: dealId, source });
  } else if (event === 'user_signed_up' && method) {
    appsFlyerService.trackEvent('af_complete_registration', { af_registration_method: method });
  } else {
    appsFlyerService.trackEvent(event, properties);
    if (event === 'clicked_external_deal') appsFlyerService.trackEvent('clicked_amazon_link', properties);
  }
}

export function trackAppsFlyer(event: string, properties?: EventProperties): void {
  guarded('[Analytics] AppsFlyer trackEvent failed', () => forward(event, properties));
}

export function setAppsFlyerUserId(userId: string): void {
  guarded('[Analytics] AppsFlyer setUserId failed', () => appsFlyerService.setUserId(userId));
}
