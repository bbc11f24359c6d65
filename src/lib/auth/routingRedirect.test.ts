import { getRootRoutingRedirect, getSafeNextPath, type RoutingInputs } from './routingRedirect';

test.each([
  ['//evil.example'],
  ['/\\evil.example'],
  ['/\t/evil.example'],
  ['https://evil.example'],
  ['top'],
  [''],
  [['/top']],
])('%j is no path inside the app', (value) => expect(getSafeNextPath(value)).toBeNull());

const WHEEL = '/(tabs)/top?showSpinWheel=true';
const unasked = { shouldCollectEmailPreference: true };

test.each<[string, string, Partial<RoutingInputs>, string | null]>([
  ['not ready', '(auth)', { isReady: false }, null],
  ['signed out', '(auth)', { hasSession: false, pendingNext: WHEEL }, null],
  ['unasked, even on a deal', 'deal/[asin]', unasked, '/(auth)/email-preference'],
  [
    'unasked, with a target',
    '(tabs)/home',
    { ...unasked, next: '//evil.example', pendingNext: WHEEL, place: '/home' },
    '/(auth)/email-preference?next=%2F(tabs)%2Ftop%3FshowSpinWheel%3Dtrue',
  ],
  [
    'unasked, in the middle of a search',
    'search',
    { ...unasked, place: '/search' },
    '/(auth)/email-preference?next=%2Fsearch',
  ],
  ['being asked', '(auth)/email-preference', unasked, null],
  ['unasked, from a reset mail', '(profile)/reset-password', unasked, null],
  ['next before the target', '(auth)', { next: '/(tabs)/profile', pendingNext: WHEEL }, '/(tabs)/profile'],
  ['nowhere to go', '(auth)/email-preference', {}, '/(tabs)/home'],
  ['a target resumes anywhere', '(tabs)/home', { pendingNext: WHEEL }, WHEEL],
  ['but not on a deal', 'deal/[asin]', { pendingNext: WHEEL }, null],
  ['next counts only while signing in', '(tabs)/home', { next: WHEEL }, null],
])('%s', (_, route, inputs, redirect) => {
  const signedIn = { isReady: true, hasSession: true, shouldCollectEmailPreference: false };
  expect(getRootRoutingRedirect({ ...signedIn, segments: route.split('/'), ...inputs })).toBe(redirect);
});
