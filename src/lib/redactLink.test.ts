import { holdsSecret, redactLink, redactLinkParams } from './redactLink';

const wrapped = (link: string) => `/deal/_?backPath=${encodeURIComponent(link)}`;
const BOTTOMLESS = `%${'25'.repeat(6000)}`;

test.each([
  ['a token hash', '/top?token_hash=SECRET', true],
  ['a token within another value', wrapped('/collection?slug=toys&access_token=SECRET'), true],
  ['a token three values deep', wrapped(wrapped(wrapped('/top#refresh_token=SECRET'))), true],
  ['a token within a value that is not encoded', '/top?next=/home?otp=SECRET', true],
  ['a token beside a broken escape', '/top?next=%E0%3Ftoken%3DSECRET', true],
  ['a name that is encoded', '/top?access%5Ftok%65n=SECRET', true],
  ['a token in JSON', `/top?session=${encodeURIComponent('{"access_token": "SECRET"}')}`, true],
  ['a promo code', '/promo-codes?code=SECRET', false],
  ['a token wrapped thousands of times', `/top?a=${BOTTOMLESS}3Ftoken${BOTTOMLESS}3DSECRET`, true],
  ['a code beside a type', wrapped('/home?type=recovery&code=SECRET'), true],
  ['a code on a sign-in route', wrapped('/reset-password?code=SECRET'), true],
  ['an e-mail address', wrapped('/top?to=SECRET%2Bdeals%40mail.example'), false],
  ['a phone number', '/top?to=%2B4915155512345', false],
  ['a phone number in groups', '/top?to=(555)+555-1234', false],
  ['a phone number by its name', '/top?phone=5555551234', false],
])('%s is blotted out in reports, and refused by the store if it signs in', (_, link, isRefused) => {
  expect(redactLink(link)).not.toMatch(/SECRET|1234/);
  expect(holdsSecret(link)).toBe(isRefused);
});

test.each([
  '/deal/5555551234?dealHash=walmart%3A5555551234&barcode=2',
  '/search?searchQuery=iphone+1234567890&note=100%',
  wrapped('/collection?slug=toys'),
  '2026-12-26T10:55:09+01:00',
])('%s stays as it is', (link) => expect(redactLink(link)).toBe(link));

test('records lose their secrets at any depth, and keep the rest', () => {
  const persistedRaw = JSON.stringify({ persistedAt: 1, href: wrapped('/top?token=SECRET&sort=new') });
  expect(redactLinkParams({ persistedRaw, from: [{ Token: 'SECRET' }, 'home'], attempt: 2 })).toEqual({
    persistedRaw: persistedRaw.replace('SECRET', '[redacted]'),
    from: [{ Token: '[redacted]' }, 'home'],
    attempt: 2,
  });
});
