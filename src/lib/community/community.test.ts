import { communityCountdownParts, isCommunitySubforumLocked, toCommunitySubforum } from './forums';
import { linkifyText } from './linkifyText';
import { reportFailureMessage } from './reports';
import { timeSince } from './timeSince';

const REDIRECT = 'https://korvanta.example/deeplink/redirect?platform=';

test.each([
  ['shop.com, www.shop.com, me@shop.com, notes.pdf', []],
  ['(see www.shop.com/a?b=c)! Or https://shop.com.', ['shop.com/a', 'shop.com']],
  [`shop.com/${'a'.repeat(32)}`, [`shop.com/${'a'.repeat(30)}…`]],
  [`${REDIRECT}WalMart`, ['walmart.com']],
  [`${REDIRECT}mybank`, ['korvanta.example/deeplink/redirect']],
])('the links in %s', (text, labels) => {
  const segments = linkifyText(text);
  expect(segments.flatMap((segment) => (segment.type === 'link' ? segment.label : []))).toEqual(labels);
  expect(segments.map((segment) => segment.text).join('')).toBe(text);
});

test('a forum opens at its time, and what cannot be read gets its default', () => {
  const unlocksAt = '2026-11-19T05:00:00Z';
  const time = Date.parse(unlocksAt);
  expect([time - 1, time].map((now) => isCommunitySubforumLocked({ unlocksAt }, now))).toEqual([true, false]);
  expect(communityCountdownParts(unlocksAt, time - 90_061_000)).toMatchObject({
    days: 1,
    hours: 1,
    minutes: 1,
    seconds: 1,
  });
  expect(communityCountdownParts('soon').remainingMs).toBe(0);
  expect(
    toCommunitySubforum({ slug: 'a', name: 'A', emoji: '', theme: 'new', description: ' ' }),
  ).toMatchObject({
    shortName: 'A',
    themeKey: 'midnight-gold',
    description: null,
  });
});

test.each([
  [{ statusCode: 429, response: { error: 'own_post' } }, 'rateLimited'],
  [{ statusCode: 401 }, 'sessionExpired'],
  [{ response: { error: 'own_post' } }, 'ownPost'],
  [new Error('400: {"error" : "own_comment"}'), 'ownComment'],
  ['offline', 'error'],
])('a report that fails with %j says %s', (error, message) =>
  expect(reportFailureMessage(error)).toBe(message),
);

test.each([
  ['2026-01-01', 'en', '3 days'],
  ['2026-01-01', 'de', '3 Tagen'],
  ['2026-02-01', 'en', '1 second'],
  ['never', 'en', null],
])('the time since %s in %s is %s', (time, language, text) =>
  expect(timeSince(time, language, Date.parse('2026-01-04'))).toBe(text),
);
