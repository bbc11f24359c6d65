import type { BrowserContextOptions } from 'playwright-core';

import { shopperNamed } from '../dev-backend/seed/shoppers';

/** What a browser holds after this shopper has signed in. */
export async function signedInBrowser(
  origin: string,
  name: string,
): Promise<BrowserContextOptions['storageState']> {
  const shopper = shopperNamed(name);
  const token = (grant: string, body: object) =>
    fetch(`${origin}/supabase/auth/v1/token?grant_type=${grant}`, {
      method: 'POST',
      headers: { apikey: 'development-anon-key' },
      body: JSON.stringify(body),
    });
  const answer = await (shopper?.password === null
    ? token('id_token', { provider: shopper.providers?.[0], id_token: shopper.email })
    : token('password', { email: shopper?.email, password: shopper?.password }));
  if (!answer.ok) throw new Error(`${name} cannot sign in: ${answer.status}`);
  const key = `korvanta/default/sb-${new URL(origin).hostname.split('.')[0]}-auth-token`;
  const localStorage = [{ name: key, value: JSON.stringify(await answer.text()) }];
  return { cookies: [], origins: [{ origin, localStorage }] };
}
