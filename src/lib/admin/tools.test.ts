import { registerDevScrollRef } from '@/lib/devScrollTarget';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { shortenId } from './attributionBench';
import { describeBackend, readPreviews, type BackendSituation } from './backendChoice';
import { devScrollToBottom } from './devScrollToBottom';
import { buildFlagRows, searchFlagRows } from './flagRows';
import { buildSampleDeal, classifyDeal, isCollectionLink, TEST_RETAILERS } from './retailerBench';
import {
  buildLocalTest,
  FIRE_NOTIFICATION_ROUTES,
  readDelay,
  readNotificationLink,
  splitPushToken,
} from './testNotifications';

describe('the backend in use', () => {
  const PLAIN: BackendSituation = {
    environment: 'api',
    previewUrl: null,
    hasOverride: false,
    flagValue: undefined,
    buildUrl: null,
    buildPr: null,
    previews: [{ url: 'https://seven', pr_number: 7 }],
  };
  const PREVIEW = 'Manual override · PR preview';

  test.each<[Partial<BackendSituation>, string, string, string | null]>([
    [{ flagValue: true }, 'API Gateway', 'PostHog flag', 'automatic'],
    [{ flagValue: 'staging' }, 'Staging Vandrell', 'PostHog · Staging Vandrell', 'automatic'],
    [
      { flagValue: 'staging', environment: 'blue', hasOverride: true },
      'Blue (Canary)',
      'Manual override',
      'blue',
    ],
    [{ previewUrl: 'https://seven', hasOverride: true }, 'PR #7', PREVIEW, null],
    [{ previewUrl: 'https://gone', hasOverride: true }, 'API Gateway', PREVIEW, null],
    [{ buildUrl: 'https://own', buildPr: 123 }, 'PR #123 preview', 'Bundle default', 'automatic'],
  ])('%j', (situation, headline, source, selectedKey) =>
    expect(describeBackend({ ...PLAIN, ...situation })).toMatchObject({ headline, source, selectedKey }),
  );

  test('a preview keeps only what can be shown', () => {
    expect(readPreviews([null, { url: 7 }, { url: 'u', pr_number: 7, owner: {}, sha: 5 }])).toEqual([
      { url: 'u', pr_number: 7, healthy: false },
    ]);
    expect(() => readPreviews('none')).toThrow();
  });
});

test('flags of any kind and name have a state, the app’s own first', () => {
  const flags = { constructor: '', odd: { deep: 1 } as never, [FEATURE_FLAG_KEYS.COMMUNITY]: true };
  const rows = buildFlagRows({ flags }, { [FEATURE_FLAG_KEYS.COMMUNITY]: false, gone: true });
  expect(rows.slice(-3).map(({ key, state, isOverridden }) => [key, state, isOverridden])).toEqual([
    ['constructor', 'variant', false],
    ['odd', 'variant', false],
    ['gone', 'on', true],
  ]);
  expect(rows.find(({ constantName }) => constantName === 'COMMUNITY')?.state).toBe('off');
  expect(searchFlagRows(rows, ' OTA_').map(({ state }) => state)).toEqual(['unset', 'unset']);
});

test('each retailer’s sample link names its product', () => {
  const found = TEST_RETAILERS.map((each) => classifyDeal(buildSampleDeal(each, each.sampleLink), 'android'));
  expect(found.map(({ productId }) => productId).join(' ')).toBe(
    'B0D1XD1ZV3 1090540 6578185 3131025 prod21002929 186082316686 N82E16819113567 77589 85978622',
  );
  expect(found.filter(({ appLink }) => appLink.startsWith('intent://'))).toHaveLength(7);
});

test.each([
  ['https://www.walmart.com/creator/collections?from=ad&id=12#top', true],
  ['https://creator.walmart.com/collections/12/?from=ad', true],
  ['https://walmart.com/creator/collections?cid=12', false],
  ['https://walmart.com/creator/collections?id=12x', false],
  ['http://walmart.com/creator/collections?id=12', false],
  ['https://creator.walmart.com/collections/12/items', false],
])('%s is a collection: %s', (link, isAccepted) => expect(isCollectionLink(link)).toBe(isAccepted));

test('long ids are shortened, and tokens grouped', () => {
  expect(['12345678901234567', '123456789012345678'].map(shortenId)).toEqual([
    '12345678901234567',
    '1234567890…345678',
  ]);
  expect(splitPushToken('Kind[abcdefg]')).toEqual({ kind: 'Kind', groups: ['abcde', 'fg'] });
  expect(splitPushToken('abc]')).toEqual({ kind: 'Token', groups: ['abc]'] });
});

describe('test notifications', () => {
  test('delays', () =>
    expect(['', '0', 'soon', '-3', '12s', '1.9'].map(readDelay)).toEqual([2, 2, 2, 1, 12, 1]));

  test.each([
    [{}, undefined],
    [{ dealHash: ['a', 'b'] }, undefined],
    [{ dealHash: 'a$&b' }, '/(tabs)/top?fromNotification=true&dealHash=a$&b&asin='],
    [{ dealHash: 'h', route: 'detail' }, '/deal/_?fromNotification=true&dealHash=h'],
    [{ dealHash: 'h', url: '/giveaway' }, '/giveaway'],
  ])('the link %j leads to %s', (query, url) =>
    expect(readNotificationLink(query)?.content.data.url).toBe(url),
  );

  test.each([
    ['top50', '', '/(tabs)/top?fromNotification=true&dealHash=a%24b&asin=B0'],
    ['custom', ' /history ', '/history'],
    ['custom', ' ', undefined],
  ])('the page’s route %s with “%s” leads to %s', (key, customUrl, url) => {
    const route = FIRE_NOTIFICATION_ROUTES.find((each) => each.key === key)!;
    expect(buildLocalTest({ route, customUrl, deal: { hash: 'a$b', asin: 'B0', title: '' } })?.data.url).toBe(
      url,
    );
  });
});

test('a list that is going away does not break the scroll button', () => {
  const scrollToOffset = jest.fn(() => {
    throw new Error('gone');
  });
  registerDevScrollRef(() => ({ scrollToOffset }));
  devScrollToBottom();
  expect(scrollToOffset).toHaveBeenCalled();
});
