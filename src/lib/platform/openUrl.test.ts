import { Linking } from 'react-native';

import { openUrl } from './openUrl';

test.each([
  ['https://shop.example/deal', true],
  ['mailto:help@korvanta.example', true],
  ['walmart://ip/123', true],
  ['com.amazon.mobile.shopping.web://shop.example/dp/B01', true],
  ['market://details?id=com.korvanta.app', true],
  ['javascript:alert(1)', false],
  ['file:///data/session', false],
  ['korvanta://admin', false],
])('%s is handed to the phone: %p', async (url, isOpened) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const [{ status }] = await Promise.allSettled([openUrl(url)]);
  expect([status, open.mock.calls.length]).toEqual(isOpened ? ['fulfilled', 1] : ['rejected', 0]);
});
