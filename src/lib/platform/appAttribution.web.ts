import { SERVICES_ORIGIN } from '@korvanta/constants';

import { getDeviceId } from './getDeviceId';
import {
  type AppAttribution,
  type AttributionListeners,
  type ConversionReport,
  type DeepLinkReport,
  silentAppAttribution,
} from './silentAppAttribution';

export type * from './silentAppAttribution';

const TIME_LIMIT_MS = 10_000;

let listeners: AttributionListeners | undefined;

/** The development backend plays the service, and says what its control page has ordered for this start. */
async function askAboutLaunch(): Promise<{ conversion?: ConversionReport; deepLink?: DeepLinkReport }> {
  try {
    const address = `${SERVICES_ORIGIN}/attribution-service/launch`;
    const answer = await fetch(address, { method: 'POST', signal: AbortSignal.timeout(TIME_LIMIT_MS) });
    return await answer.json();
  } catch (error) {
    return { conversion: { status: 'failure', data: String(error) } };
  }
}

export const appAttribution: AppAttribution = {
  ...silentAppAttribution,
  isOn: true,
  async initialize(next) {
    listeners = next;
  },
  async start() {
    void askAboutLaunch().then(({ conversion = {}, deepLink }) => {
      if (deepLink) listeners?.onDeepLink(deepLink);
      listeners?.onConversionData(conversion);
    });
  },
  getId: async () => `browser-${await getDeviceId()}`,
};
