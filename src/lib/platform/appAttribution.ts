import { NativeModules } from 'react-native';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { APPLE_APP_ID, APPSFLYER_DEV_KEY, ATTRIBUTION_LINK_HOST } from '@korvanta/constants';

import { type AppAttribution, silentAppAttribution } from './silentAppAttribution';

export type * from './silentAppAttribution';

let loaded: (typeof import('react-native-appsflyer'))['default'] | undefined;

/** The library is read when it is first needed, not while the app starts. */
const load = async () => (loaded ??= (await import('react-native-appsflyer')).default);

const vendorAppAttribution: AppAttribution = {
  isOn: true,
  async initialize({ onConversionData, onDeepLink }) {
    const sdk = await load();
    sdk.setOneLinkCustomDomains(
      [ATTRIBUTION_LINK_HOST],
      () => {},
      (error) =>
        logger.error({ context: LOG_CONTEXTS.API }, '❌ OneLink custom domain configuration failed:', error),
    );
    sdk.onInstallConversionData(onConversionData);
    // The library tells of a failed look-up by an event of its own.
    sdk.onInstallConversionFailure(onConversionData);
    sdk.onDeepLink(onDeepLink);
    await sdk.initSdk({
      devKey: APPSFLYER_DEV_KEY,
      // Only iOS reads it.
      appId: APPLE_APP_ID,
      isDebug: false,
      timeToWaitForATTUserAuthorization: 10,
      // The library would start by itself, and `start` again.
      manualStart: true,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    });
  },
  start: async () => (await load()).startSdk(),
  async getId() {
    const sdk = await load();
    return new Promise((resolve, reject) =>
      sdk.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id))),
    );
  },
  logEvent: async (name, values) => (await load()).logEvent(name, values),
  setCustomerUserId: (userId) => loaded?.setCustomerUserId(userId),
};

export const appAttribution: AppAttribution =
  APPSFLYER_DEV_KEY && NativeModules.RNAppsFlyer ? vendorAppAttribution : silentAppAttribution;
