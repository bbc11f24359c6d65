/*
 * Scripts the web API's reply and checks which bodies confirmEmailChange hands on and which it
 * turns into update_failed.
 */
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';

import { confirmEmailChange } from './emailChange';

jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { error: jest.fn() } }));
// callWebApi throws before it fetches when there is no token, and every row would then end as
// FAILED.
jest.mock('@/lib/supabase', () => ({
  supabase: { auth: { getSession: async () => ({ data: { session: { access_token: 'token' } } }) } },
}));

const FAILED = { success: false, error: 'update_failed' };
const WRONG = { success: false, error: 'code_invalid', attemptsRemaining: 1 };

// Every object inherits toString, so a bare key lookup would take it for a known code.
test.each([
  [200, { success: true }, { success: true }],
  [500, { success: true }, FAILED],
  [400, WRONG, WRONG],
  [400, { success: false, error: 'toString' }, FAILED],
  [200, 'a page', FAILED],
])('status %s with %j', async (status, body, result) => {
  scriptFetch(() => reply(body, status));
  expect(await confirmEmailChange({ code: '123456', locale: 'en' })).toEqual(result);
});
