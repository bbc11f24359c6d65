import appsFlyer from 'react-native-appsflyer';

import { sessionKey } from '@/lib/auth/deviceSession';
import { supabase } from '@/lib/supabase';
import { sessionStorage } from '@/lib/supabase/sessionStorage';

import { AppsFlyerService } from './AppsFlyerService';

jest.mock('@korvanta/constants', () => ({
  ...jest.requireActual('@korvanta/constants'),
  APPSFLYER_DEV_KEY: 'key',
}));
jest.mock('react-native-appsflyer', () => {
  jest.requireActual('react-native').NativeModules.RNAppsFlyer = {};
  const startSdk = jest.fn();
  return {
    setOneLinkCustomDomains() {},
    onInstallConversionData() {},
    onInstallConversionFailure() {},
    onDeepLink() {},
    initSdk: async (options: { manualStart: boolean }) => options.manualStart || startSdk(),
    startSdk,
    setCustomerUserId: jest.fn(),
  };
});

test.each([
  ['at once', false],
  ['after the question about tracking', true],
])('the service starts once, %s, and hears of a shopper whose session has run out', async (_, deferStart) => {
  jest.clearAllMocks();
  await supabase.auth.initialize();
  await supabase.auth.stopAutoRefresh();
  const session = { access_token: 'a', refresh_token: 'r', expires_at: 1, user: { id: 'mia' } };
  await sessionStorage.setItem(sessionKey(), JSON.stringify(session));

  const service = new AppsFlyerService();
  await service.initialize({ deferStart });
  expect(appsFlyer.startSdk).toHaveBeenCalledTimes(deferStart ? 0 : 1);
  await service.start();
  expect(appsFlyer.startSdk).toHaveBeenCalledTimes(1);
  expect(appsFlyer.setCustomerUserId).toHaveBeenCalledWith('mia');
});
