import { Platform, TurboModuleRegistry } from 'react-native';

import { topPicksSource } from '@/lib/deals/topPicksSource';
import { updateWidget } from '@/lib/platform/homeScreenWidgets.ios';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { classifyTopPicksPayload } from './classifyPayload';
import { buildWidgetDealUrl, serializeTopPicks, WIDGET_TOP_PICKS_TTL_MS } from './payload';
import { topPicksSync } from './topPicksSync';
import { TOP_PICKS_WIDGETS } from './views/topPicksWidgets.ios';
import { getTopPicksWidgetStrings } from './widgetTexts';

const deal = (name: string, more: object = {}) =>
  ({ asin: name, deal_hash: `amazon:${name}`, title: name, platform: 'Amazon', ...more }) as ProductDeal;

test('the first four deals that can be shown keep their places as ranks', () => {
  const catalog = [
    deal('A'),
    deal('A'),
    deal('B', { asin: ' ' }),
    deal('C', { title: '🎁'.repeat(130) }),
    ...['D', 'E', 'F'].map((name) => deal(name)),
  ];
  const { deals } = serializeTopPicks(catalog, 0);
  expect(deals.map(({ asin, rank }) => asin + rank)).toEqual(['A1', 'C4', 'D5', 'E6']);
  expect(deals[1]?.title).toBe('🎁'.repeat(120));
  expect(deals[0]?.dealUrl).toBe(
    'korvanta://deal/A?dealHash=amazon%3AA&platform=amazon&analyticsSource=home_widget&sourcePathBreakdown=home_widget%2Ctop_pick&widget=top_picks',
  );
});

test("a widget's link leaves out what is empty", () => {
  const params = { platform: null, from: '', dealHash: 'other', widget: 'top_picks' };
  expect(buildWidgetDealUrl({ asin: 'A/1', dealHash: '', params })).toBe(
    'korvanta://deal/A%2F1?widget=top_picks',
  );
});

const stored = serializeTopPicks([deal('A')], 0);

test.each([
  [{}, 0, 'fresh'],
  [{}, WIDGET_TOP_PICKS_TTL_MS, 'outdated'],
  [{ schemaVersion: 2 }, 0, 'unsupported-schema'],
  [{ schemaVersion: '1' }, 0, 'invalid'],
  [{ expiresAt: stored.expiresAt + 1 }, 0, 'invalid'],
  [{ deals: [{ ...stored.deals[0], dealHash: undefined }] }, 0, 'invalid'],
])('a stored record with %j at %d is %s', (change, now, status) => {
  expect(classifyTopPicksPayload({ ...stored, ...change }, now).status).toBe(status);
});

test('two syncs at once fill both widgets once, at their smallest size, without a picture that never comes', async () => {
  jest.useFakeTimers();
  const phone = {
    updateAndroidWidget: jest.fn(async (_name: string, _payload: string) => {}),
    getActiveWidgets: async () => [
      { name: 'top_picks', width: 400, height: 250 },
      { name: 'top_picks', width: 350, height: 260 },
    ],
  };
  const getModule = TurboModuleRegistry.get;
  jest
    .spyOn(TurboModuleRegistry, 'get')
    .mockImplementation((name) => (name === 'NativeVoltraAndroid' ? (phone as never) : getModule(name)));
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise(() => {}));
  const deals = [
    deal('A', { image: 'https://pictures.example/a.jpg', discounted_price: 15, retail_price: 20, price: 15 }),
  ];
  jest.spyOn(topPicksSource, 'get').mockResolvedValue({ response: { deals } as never, storedAt: 0 });

  const both = Promise.all([topPicksSync.sync(), topPicksSync.sync({ forceRefresh: true })]);
  await jest.advanceTimersByTimeAsync(10_000);
  await both;
  const pushed = phone.updateAndroidWidget.mock.calls;
  expect(pushed.map(([name]) => name)).toEqual(['top_picks', 'top_pick_hero']);
  for (const piece of [
    '350x250',
    '$15.00',
    '$20.00',
    '-25%',
    'korvanta://deal/A',
    'korvanta://top',
    'Updated ',
  ]) {
    expect(pushed[0]?.[1]).toContain(piece);
  }
  expect(pushed[1]?.[1]).toContain('189x237');
  jest.useRealTimers();
});

test('an iPhone has one widget in two sizes, and its small one follows the link of the whole', async () => {
  const pushed = jest.fn(async (_name: string, _views: string, _options: object) => {});
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ updateWidget: pushed } as never);
  const payload = serializeTopPicks([deal('A', { price: 15, discounted_price: 15 }), deal('B')], 0);
  const content = { payload, strings: getTopPicksWidgetStrings(), images: {} };
  for (const { name, forms } of TOP_PICKS_WIDGETS) {
    const views = forms.map(({ size, draw }) => ({ size, view: draw(content, size.width) }));
    await updateWidget(name, views, payload.deals[0]?.dealUrl);
  }
  const [name, views, options] = pushed.mock.calls[0] ?? [];
  expect([name, options]).toEqual(['top_picks', { deepLinkUrl: expect.stringMatching('deal/A') }]);
  const { systemSmall, systemMedium } = JSON.parse(views ?? '');
  expect(JSON.stringify(systemSmall)).toMatch('$15.00');
  expect(JSON.stringify(systemMedium)).toMatch('deal/B');

  await updateWidget(name ?? '', [], undefined);
  expect(pushed.mock.lastCall?.[2]).toEqual({ deepLinkUrl: 'korvanta://' });
});
