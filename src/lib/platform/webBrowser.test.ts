import * as WebBrowser from 'expo-web-browser';
import { Platform } from 'react-native';

import { askOverlaysToGiveWay } from '@/lib/navigation/giveWay';

import { openInAppBrowser } from './webBrowser';

jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(),
  dismissBrowser: jest.fn(async () => {}),
}));

test('on an iPhone the browser makes way for what a link opens, once and while it is there', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  let close = () => {};
  jest
    .mocked(WebBrowser.openBrowserAsync)
    .mockReturnValue(new Promise((resolve) => (close = resolve as never)));
  const visit = openInAppBrowser('https://shop.example/');
  askOverlaysToGiveWay();
  askOverlaysToGiveWay();
  expect(WebBrowser.dismissBrowser).toHaveBeenCalledTimes(1);
  close();
  await visit;

  jest.mocked(WebBrowser.openBrowserAsync).mockResolvedValue({} as never);
  await openInAppBrowser('https://shop.example/');
  askOverlaysToGiveWay();
  expect(WebBrowser.dismissBrowser).toHaveBeenCalledTimes(1);
});
