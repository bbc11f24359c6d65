import { createHash } from 'node:crypto';

import { AuthApiError, AuthRetryableFetchError, type User } from '@supabase/supabase-js';

import { createAnalytics } from '@/lib/analytics/createAnalytics';
import { setPreferredLocale } from '@/lib/locale';
import { requestAppleCredential } from '@/lib/platform/appleSignIn';
import { mmkv } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';

import { isFirstTimeUser } from './afterSignIn';
import { resetAddressProblem, signUp } from './emailAuth';
import { refusalInWords } from './failures';
import { performSubscribeToNewsletter } from './newsletter';
import { getBrandedOAuthUrl, performAppleOAuth } from './oauth';
import { isPasswordRight } from './verifiedUser';

const mockUpdate = jest.fn(() => ({ eq: async () => ({}) }));
jest.mock('@/lib/supabase', () => {
  const user = { id: 'mia' };
  const session = { access_token: 'a', refresh_token: 'r', user };
  const signedIn = async () => ({ data: { user, session } });
  return {
    supabase: {
      from: () => ({ update: mockUpdate }),
      rpc: jest.fn(async () => ({ data: true })),
      auth: {
        signUp: jest.fn(signedIn),
        signInWithPassword: jest.fn(),
        getSession: signedIn,
        signInWithIdToken: jest.fn(signedIn),
        updateUser: jest.fn(async () => ({})),
      },
    },
  };
});
jest.mock('@/lib/platform/appleSignIn', () => ({
  isAppleSignInAvailable: async () => true,
  requestAppleCredential: jest.fn(async () => ({ identityToken: 'token', nameParts: ['Mia', null, ''] })),
}));

beforeEach(() => jest.clearAllMocks());

test.each([
  ['2026-01-01T10:00:04.999Z', true],
  ['2026-01-01T10:00:05.000Z', false],
  ['no time', false],
  [undefined, true],
])('a sign-in at %s is the first: %p', (last_sign_in_at, isFirst) => {
  expect(isFirstTimeUser({ created_at: '2026-01-01T10:00:00.000Z', last_sign_in_at })).toBe(isFirst);
});

test.each([
  [' ', 'emailRequired'],
  ['mia@shop.example ', 'invalidEmail'],
  ['mia@shop', 'invalidEmail'],
  ['mia@shop.example', null],
])('a reset link for %p: %p', (email, problem) => expect(resetAddressProblem(email)).toBe(problem));

test.each([
  ['en', 'Invalid login credentials', 'Invalid login credentials'],
  ['de', 'Invalid login credentials', 'E-Mail-Adresse oder Passwort stimmt nicht.'],
  ['de', 'Signups not allowed for this instance', 'Signups not allowed for this instance'],
] as const)('in %s, the refusal %p reads %p', (locale, refusal, text) => {
  setPreferredLocale(locale);
  expect(refusalInWords(refusal)).toBe(text);
});

test.each([
  [
    'https://project.example/auth/v1/authorize?a=b%20c',
    'https://auth.shop.example/auth/v1/authorize?a=b%20c',
  ],
  ['https://project.example/auth/v1/verify', 'https://project.example/auth/v1/verify'],
  ['https://other.example/auth/v1/authorize', 'https://other.example/auth/v1/authorize'],
])('%s opens as %s', (url, opened) => {
  expect(getBrandedOAuthUrl(url, 'https://project.example', 'https://auth.shop.example')).toBe(opened);
});

test('Apple gets the digest of the nonce that the backend gets, and its name is kept', async () => {
  await performAppleOAuth();
  const { nonce } = jest.mocked(supabase.auth.signInWithIdToken).mock.calls[0]![0];
  expect(requestAppleCredential).toHaveBeenCalledWith(createHash('sha256').update(nonce!).digest('hex'));
  expect(mockUpdate).toHaveBeenCalledWith({ full_name: 'Mia', is_onboarded: true });
});

test.each([
  ['damaged', '{', {}],
  [
    'whole',
    '{"selectedCategories":["toys"],"selectedPreferences":["lowPrices"]}',
    {
      gender_shopping_preference: null,
      interested_categories: ['toys'],
      likes_high_discount: false,
      likes_brand_name: false,
      likes_low_price: true,
    },
  ],
])('a sign-up takes along the push token and the tutorial’s answers, %s', async (_, results, columns) => {
  mmkv.set('onboarding_flow:results', results);
  mmkv.set('PUSH_TOKEN', 'push');
  const analytics = { ...createAnalytics(null), track: jest.fn(), identify: jest.fn() };
  await signUp(
    { email: 'mia@shop.example', password: 'secret', fullName: 'Mia', marketplaceId: 'M' },
    analytics,
  );
  expect(mockUpdate).toHaveBeenCalledWith({ full_name: 'Mia', is_onboarded: true, ...columns });
  expect(supabase.rpc).toHaveBeenCalledWith('reassign_push_token', {
    p_push_token: 'push',
    p_marketplace_id: 'M',
  });
  expect(analytics.track).toHaveBeenCalledWith('user_signed_up', {
    method: 'email',
    has_onboarding_data: true,
  });
});

test('whoever signs up again while the mail is awaited has signed up once', async () => {
  const analytics = { ...createAnalytics(null), track: jest.fn(), identify: jest.fn() };
  for (const email of ['mia@shop.example', 'Mia@shop.example', 'theo@shop.example']) {
    const unconfirmed = { data: { user: { id: email }, session: null }, error: null };
    jest.mocked(supabase.auth.signUp).mockResolvedValueOnce(unconfirmed as never);
    const outcome = await signUp({ email, password: 'secret', fullName: '' }, analytics);
    expect(outcome).toEqual({ isNew: true, awaitsConfirmation: true });
  }
  // The mail was opened on another device.
  const confirmed = { user: { id: 'theo', email_confirmed_at: '2026-01-01' }, session: {} };
  jest.mocked(supabase.auth.signUp).mockResolvedValueOnce({ data: confirmed, error: null } as never);
  await signUp({ email: 'theo@shop.example', password: 'secret', fullName: '' }, analytics);
  const reported = analytics.track.mock.calls.map(([name]) => name);
  expect(reported.filter((name) => name === 'user_signed_up')).toHaveLength(2);
  expect(reported).toContain('email_verified');
});

describe('a sign-up that finds its account there already', () => {
  const entries = { email: 'mia@shop.example', password: 'secret', fullName: 'Mia' };
  const analytics = { ...createAnalytics(null), track: jest.fn(), identify: jest.fn() };
  const known = expect.objectContaining({ code: 'user_already_exists', message: 'User already registered' });
  const answerSignIn = (answer: object) =>
    jest.mocked(supabase.auth.signInWithPassword).mockResolvedValue(answer as never);
  // The made-up user of a service that hides who has an account.
  const madeUp = { data: { user: { id: 'nobody', identities: [] }, session: null }, error: null };
  beforeEach(() => jest.mocked(supabase.auth.signUp).mockResolvedValueOnce(madeUp as never));

  test.each([
    ['goes on after a lost answer', '10:09:59', true, 'user_signed_up'],
    ['signs in to an older one', '10:10:00', false, 'user_logged_in'],
  ])('%s', async (_, time, isNew, event) => {
    const user = {
      id: 'mia',
      created_at: '2026-01-01T10:00:00Z',
      last_sign_in_at: `2026-01-01T${time}Z`,
    };
    answerSignIn({ data: { user, session: {} }, error: null });
    await expect(signUp(entries, analytics)).resolves.toEqual({ isNew, awaitsConfirmation: false });
    expect(analytics.track.mock.calls.map(([name]) => name)).toContain(event);
    expect(mockUpdate).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['says so where the entries do not fit', new AuthApiError('Invalid', 400, 'invalid_credentials'), known],
    ['can be tried again without a connection', new AuthRetryableFetchError('', 0), undefined],
  ])('%s', async (_, refusal, failure = refusal) => {
    answerSignIn({ data: {}, error: refusal });
    await expect(signUp(entries, analytics)).rejects.toEqual(failure);
  });

  test('is told by a service that hides nothing, too', async () => {
    const error = new AuthApiError('User already registered', 422, 'user_already_exists');
    jest
      .mocked(supabase.auth.signUp)
      .mockReset()
      .mockResolvedValueOnce({ data: {}, error } as never);
    answerSignIn({ data: {}, error: new AuthApiError('Invalid', 400, 'invalid_credentials') });
    await expect(signUp(entries, analytics)).rejects.toBe(error);
  });
});

test.each([
  [400, 'invalid_credentials', false],
  [429, 'over_request_rate_limit', 'fails'],
  [500, 'unexpected_failure', 'fails'],
])('whether a password is right, when the server answers %i %s', async (status, code, outcome) => {
  const error = new AuthApiError(code, status, code);
  jest.mocked(supabase.auth.signInWithPassword).mockResolvedValue({ data: {}, error } as never);
  expect(await isPasswordRight('mia@shop.example', 'secret').catch(() => 'fails')).toBe(outcome);
});

test.each([
  ['a yes', undefined, true, 200, [true]],
  ['a yes that the service refuses', undefined, true, 500, []],
  ['a no', null, false, 200, [false]],
  ['a second answer', false, true, 200, []],
])('what is recorded of %s to the newsletter', async (_, subscribed_to_emails, optIn, status, recorded) => {
  scriptFetch(() => reply({}, status));
  const account = { id: 'mia', email: 'mia@shop.example', user_metadata: { subscribed_to_emails } };
  const user = account as unknown as User;
  const { success } = await performSubscribeToNewsletter(user, 'Mia', optIn);
  expect(success).toBe(status === 200);
  expect(jest.mocked(supabase.auth.updateUser).mock.calls).toEqual(
    recorded.map((value) => [{ data: { subscribed_to_emails: value } }]),
  );
});
