import { serviceCalls } from '@/lib/platform/serviceCalls';
import { mmkv } from '@/lib/storage';

import { normalizeAppsFlyerAttribution, withMetaCppSource } from './attribution-payload';
import { markPowerUserSdkStarted, recordPowerUserSignal, startPowerUserWindow } from './powerUser';

const NAMES = { af_ad: 'own ad', adgroup: 'group', af_c_id: 'own id', campaign_id: 'their id' };

test.each([
  [
    { pid: 'tiktok', ...NAMES },
    { media_source: 'tiktok', ad: 'own ad', adgroup: 'group', campaign_id: 'own id' },
  ],
  [
    { media_source: 'Facebook Ads', ...NAMES },
    { media_source: 'Facebook Ads', ad: 'group', adgroup: 'group', campaign_id: 'their id' },
  ],
  [{ campaign: '  ', c: ' spring ', adset: 7, channel: null }, { campaign: 'spring' }],
])('the names in the campaign data %j', (data, fields) => {
  expect(normalizeAppsFlyerAttribution(data)).toEqual(fields);
});

test.each([
  [{ media_source: 'tiktok' }, 'tiktok'],
  [{ media_source: ' ', pid: 'ORGANIC' }, 'meta_cpp'],
  [{}, 'meta_cpp'],
])('an install by our link in an ad, with %j', (data, source) => {
  expect(withMetaCppSource(data).media_source).toBe(source);
});

describe('power users', () => {
  const INSTALL = Date.parse('2026-03-01T00:00:00Z');
  const EVENTS: Record<string, string> = { out: 'clicked_external_deal', card: 'clicked_deal_card' };
  const reported = () => serviceCalls.splice(0).map(({ name }) => name);

  /** Plays steps such as "24:out", an event at so many hours after the install. */
  function play(steps: string) {
    mmkv.set('af_power_user_state', '{"damaged');
    jest.useFakeTimers({ now: INSTALL });
    startPowerUserWindow();
    for (const [hours, event = ''] of steps.split(' ').map((step) => step.split(':'))) {
      jest.setSystemTime(INSTALL + Number(hours) * 3_600_000);
      recordPowerUserSignal(EVENTS[event] ?? event);
    }
  }
  afterEach(() => jest.useRealTimers());

  test('a rule waits for the service to start', () => {
    play('1:out 2:out');
    expect(reported()).toEqual([]);
    markPowerUserSdkStarted();
    expect(reported()).toEqual(['af_amazon_repeat']);
  });

  test.each([
    ['1:out 1:out 2:out 2:out 3:out 3:out', ['af_amazon_repeat', 'af_heavy_clicker']],
    ['1:out 1:out 1:card 1:card 25:searched', ['af_amazon_repeat', 'af_engaged_shopper']],
    [
      '1:card 1:card 1:card 1:out 1:out 72:searched',
      ['af_amazon_repeat', 'af_power_user', 'af_engaged_shopper'],
    ],
    ['1:out 80:out', ['af_repeat_clicker_7d']],
    ['1:out 169:out', []],
  ])('%s', (steps, events) => {
    markPowerUserSdkStarted();
    play(steps);
    expect(reported()).toEqual(events);
  });
});
