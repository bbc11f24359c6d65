/*
 * Turns HTTP calls into operations on the backend's accounts and shapes the results for the
 * client. Password, refresh token, mailed code and provider sign-in all end in `open`, which
 * answers with a session and the user. Mailed codes pass from `mail` through `accounts` to
 * `useCode`; provider sign-ins with a challenge pass from /authorize through `pkceCodes` to the
 * token route. Calls about the signed-in user check the bearer token first.
 */
import { randomUUID } from 'node:crypto';

import { type Context, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { WEB_HOST } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

import type { Backend } from '../backend';
import { accountChooser } from './accountChooser';
import type { Account } from './Accounts';

type Body = Record<string, unknown>;

/** Where a mailed link leads if the request has named no other place. */
const SITE = `https://${WEB_HOST}`;

/** The app takes only an https address, which nobody serves here: it goes on to the shopper's letters. */
const GOOGLE_PICTURE = 'https://pictures.korvanta.example/robin.png';

/** Sign-in, sessions and the signed-in account, as the backend project's auth service answers. */
export function authRoutes(backend: Backend): Hono {
  const { accounts, clock } = backend;
  // Links a code given out by /authorize to the account chosen there, until the token route
  // redeems it. It belongs to this one set of routes, so a newly built app starts without any.
  const pkceCodes = new Map<string, Account>();

  // The default opens a new session; a refresh passes its own, which keeps the session id. The
  // sign-in time is set before `wireUser` runs, so the answer shows it already.
  const open = (account: Account, session = accounts.openSession(account)) => {
    account.lastSignInAt = clock.iso();
    return { ...session, user: wireUser(account) };
  };

  /** A link in a mail leads here first, and from here with a fresh session back to the app. */
  const mail = (
    c: Context,
    account: Account,
    purpose: string,
    subject: string,
    redirectTo?: string,
    newEmail?: string,
  ) => {
    // This drops an earlier code for the same account and purpose, so only the newest mail works.
    const code = accounts.createCode(account.id, purpose, newEmail);
    // Built on the request's own address, so the link leads to the host that the caller reached.
    const link = new URL('/supabase/auth/v1/verify', c.req.url);
    link.search = new URLSearchParams({
      token: code,
      type: purpose,
      redirect_to: redirectTo ?? SITE,
    }).toString();
    // A change of address is mailed to the new one, since using the code is what proves that it
    // can be read there.
    backend.sendMail({ to: newEmail ?? account.email, subject, text: `Your code: ${code}\n\n${link}` });
  };

  // Needs an account that exists and a session that has not ended, not just a genuine token.
  const signedIn = (c: Context): Account | null => {
    const claims = accounts.check(c.req.header('authorization'));
    return (claims && accounts.byId(claims.sub)) ?? null;
  };

  // Meant for after `signedIn` has said no. `read` ignores ended sessions, so a good token whose
  // account is gone can be told apart; an ended session gets "bad_jwt" like an expired token.
  const refuseCaller = (c: Context): Response => {
    const claims = accounts.read(c.req.header('authorization'));
    return claims && !accounts.byId(claims.sub)
      ? refuse(c, 403, 'user_not_found', 'User from sub claim in JWT does not exist')
      : refuse(c, 403, 'bad_jwt', 'invalid JWT: token is expired or unknown');
  };

  const grants: Record<string, (body: Body, c: Context) => Response> = {
    password(body, c) {
      const account = accounts.byEmail(body.email);
      // Accounts made through a provider or a mailed code have a null password. They are turned
      // away before the comparison, where a null in the body would match.
      if (!account?.password || account.password !== body.password) {
        return refuse(c, 400, 'invalid_credentials', 'Invalid login credentials');
      }
      return account.confirmedAt
        ? c.json(open(account))
        : refuse(c, 400, 'email_not_confirmed', 'Email not confirmed');
    },
    refresh_token(body, c) {
      const refreshed = accounts.refresh(body.refresh_token);
      // Passing the session on matters: `open` would otherwise start a second one beside the one
      // just renewed.
      return refreshed
        ? c.json(open(refreshed.account, refreshed.session))
        : refuse(c, 400, 'refresh_token_not_found', 'Invalid Refresh Token: Refresh Token Not Found');
    },
    pkce(body, c) {
      const account = pkceCodes.get(String(body.auth_code));
      // Removed at the first try, so a repeated code gets the 404.
      pkceCodes.delete(String(body.auth_code));
      return account ? c.json(open(account)) : refuse(c, 404, 'flow_state_not_found', 'invalid flow state');
    },
    id_token(body, c) {
      if (typeof body.id_token !== 'string' || !body.id_token)
        return refuse(c, 400, 'validation_failed', 'id_token required');
      // A seeded address passes for that shopper's token.
      const email =
        accounts.byEmail(body.id_token)?.email ?? `${String(body.provider)}-shopper@korvanta.example`;
      return c.json(open(providerAccount(email, body.provider)));
    },
  };

  /** Who signs in with Google or Apple for the first time gets an account. */
  const providerAccount = (email: string, provider: unknown) =>
    accounts.byEmail(email) ??
    accounts.create({
      email,
      password: null,
      providers: [provider === 'apple' ? 'apple' : 'google'],
      metadata: {
        full_name: 'Robin Newcomer',
        name: 'Robin Newcomer',
        ...(provider !== 'apple' && { avatar_url: GOOGLE_PICTURE, picture: GOOGLE_PICTURE }),
      },
      now: clock.iso(),
    });

  return new Hono()
    .get('/health', (c) => c.json({ name: 'GoTrue', version: 'development' }))
    .get('/settings', (c) =>
      c.json({ external: { email: true, google: true, apple: true }, disable_signup: false }),
    )
    .post('/signup', async (c) => {
      const { email, password, data } = await c.req.json<Body>();
      if (typeof email !== 'string' || !/^\S+@\S+\.\S+$/.test(email)) {
        return refuse(c, 400, 'validation_failed', 'Unable to validate email address: invalid format');
      }
      if (typeof password !== 'string' || password.length < 6) {
        return refuse(c, 422, 'weak_password', 'Password should be at least 6 characters.');
      }
      const metadata = (data as Body | undefined) ?? {};
      const known = accounts.byEmail(email);
      // Strangers are not to learn who has an account.
      if (known?.confirmedAt) return c.json(madeUpUser(email, metadata, clock.iso()));
      // A known account gets this far only while unconfirmed. It is used as it stands, with its
      // stored password and metadata, instead of being made twice.
      const account =
        known ?? accounts.create({ email, password, providers: ['email'], metadata, now: clock.iso() });
      // An address like "mia+confirm@…" has to be confirmed first; all others are signed in at once.
      if (!email.includes('+confirm')) return c.json(open(account));
      // `create` marks accounts as confirmed, so this has to be undone. Until the mailed code is
      // used, the password grant answers "email_not_confirmed", and no session is given here.
      account.confirmedAt = null;
      mail(c, account, 'signup', 'Confirm your address', c.req.query('redirect_to'));
      return c.json(wireUser(account));
    })
    .post('/token', async (c) => {
      const grant = grants[c.req.query('grant_type') ?? ''];
      return grant
        ? grant(await c.req.json<Body>(), c)
        : refuse(c, 400, 'validation_failed', 'unsupported_grant_type');
    })
    .post('/recover', async (c) => {
      const account = accounts.byEmail((await c.req.json<Body>()).email);
      // An unknown address gets the same answer, so that nobody learns who has an account.
      if (account) mail(c, account, 'recovery', 'Reset your password', c.req.query('redirect_to'));
      return c.json({});
    })
    .post('/otp', async (c) => {
      const { email, create_user: mayCreate, data } = await c.req.json<Body>();
      let account = accounts.byEmail(email);
      // Only an explicit false forbids a new account; a missing `create_user` allows it.
      if (!account && mayCreate === false)
        return refuse(c, 422, 'otp_disabled', 'Signups not allowed for otp');
      account ??= accounts.create({
        email: String(email),
        password: null,
        providers: ['email'],
        metadata: (data as Body | undefined) ?? {},
        now: clock.iso(),
      });
      mail(c, account, 'magiclink', 'Your sign-in code', c.req.query('redirect_to'));
      return c.json({});
    })
    .post('/resend', async (c) => {
      const { email, type } = await c.req.json<Body>();
      const account = accounts.byEmail(email);
      // The caller's type becomes the purpose of the code, so verifying has to name a type that
      // covers it.
      if (account) mail(c, account, String(type), 'Confirm your address', c.req.query('redirect_to'));
      return c.json({});
    })
    .post('/verify', async (c) => {
      const { token, token_hash: hash, type, email } = await c.req.json<Body>();
      // `useCode` acts before the address is compared. After an address change the account bears
      // the new address by then, so `email` has to be the new one.
      const account = useCode(String(token ?? hash), String(type));
      if (!account || (email && accounts.byEmail(email) !== account)) {
        return refuse(c, 403, 'otp_expired', 'Token has expired or is invalid');
      }
      return c.json(open(account));
    })
    .get('/verify', (c) => {
      const { token = '', type = '', redirect_to: redirectTo = SITE } = c.req.query();
      const account = useCode(token, type);
      return account
        ? redirectWithSession(c, account, redirectTo, type)
        : c.redirect(
            `${redirectTo}#error=access_denied&error_code=otp_expired&error_description=Email+link+is+invalid`,
          );
    })
    .get('/authorize', (c) => {
      const {
        provider,
        redirect_to: redirectTo = SITE,
        account: chosen,
        code_challenge: challenge,
      } = c.req.query();
      // Has to come before the account lookup, which would take "cancel" for an address and make
      // an account for it.
      if (chosen === 'cancel')
        return c.redirect(`${redirectTo}#error=access_denied&error_code=access_denied`);
      // The first visit names no account and gets the chooser; its links come back here with one.
      if (!chosen) return c.html(accountChooser(String(provider), accounts.list(), new URL(c.req.url)));
      const account = providerAccount(chosen, provider);
      // Without a challenge the tokens go straight into the redirect. With one, only a code does,
      // and the session is opened once that code is redeemed.
      if (!challenge) return redirectWithSession(c, account, redirectTo);
      const code = `code-${backend.nextId()}`;
      pkceCodes.set(code, account);
      // An address that has a query already is continued: "/back?x=1" becomes "/back?x=1&code=…",
      // while "/back" becomes "/back?code=…".
      return c.redirect(`${redirectTo}${redirectTo.includes('?') ? '&' : '?'}code=${code}`);
    })
    .get('/user', (c) => {
      const account = signedIn(c);
      return account ? c.json(wireUser(account)) : refuseCaller(c);
    })
    .put('/user', async (c) => {
      const account = signedIn(c);
      if (!account) return refuseCaller(c);
      const { password, data, email } = await c.req.json<Body>();
      if (typeof password === 'string') {
        if (password.length < 6)
          return refuse(c, 422, 'weak_password', 'Password should be at least 6 characters.');
        if (password === account.password) {
          return refuse(c, 422, 'same_password', 'New password should be different from the old password.');
        }
        account.password = password;
        // Signs out the other phones but leaves the caller's session going. `signedIn` has
        // accepted the same header above, hence the assertion.
        accounts.endSessions(accounts.check(c.req.header('authorization'))!, 'others');
      }
      // Nothing changes on the account yet: the answer still shows the old address, and `useCode`
      // puts in the new one.
      if (typeof email === 'string' && email !== account.email) {
        if (accounts.byEmail(email))
          return refuse(c, 422, 'email_exists', 'A user with this email address has already been registered');
        mail(c, account, 'email_change', 'Confirm your new address', c.req.query('redirect_to'), email);
      }
      // Merges at the top level only: keys not sent stay, a nested object is replaced whole, and
      // missing data changes nothing.
      Object.assign(account.metadata, data);
      account.updatedAt = clock.iso();
      return c.json(wireUser(account));
    })
    .post('/logout', (c) => {
      const claims = accounts.check(c.req.header('authorization'));
      const scope = c.req.query('scope');
      // A missing or unknown scope ends all sessions of the account. A caller without a valid
      // session gets the same 204.
      if (claims) accounts.endSessions(claims, scope === 'local' || scope === 'others' ? scope : 'global');
      return c.body(null, 204);
    });

  function useCode(code: string, type: string): Account | null {
    // The type "email" covers several purposes, so a code mailed for "signup" can be used with
    // either name. A recovery code needs "recovery" itself.
    const purposes = type === 'email' ? ['magiclink', 'signup', 'email'] : [type];
    // A code is used up by a match, even if its account has been removed since; a wrong type
    // leaves it in place.
    const mailed = accounts.takeCode(code, purposes);
    const account = mailed && accounts.byId(mailed.accountId);
    if (!account) return null;
    // Keeps the first confirmation time when later codes are used.
    account.confirmedAt ??= clock.iso();
    if (mailed.newEmail) account.email = mailed.newEmail;
    return account;
  }

  function redirectWithSession(c: Context, account: Account, redirectTo: string, type?: string): Response {
    const { access_token, refresh_token, expires_in, expires_at, token_type } = open(account);
    // Tokens go after the "#", which browsers do not send to the server. `type` is added only for
    // mailed links, so the app can tell a recovery from a plain sign-in.
    const fragment = new URLSearchParams({
      access_token,
      refresh_token,
      expires_in: String(expires_in),
      expires_at: String(expires_at),
      token_type,
      ...(type && { type }),
    });
    return c.redirect(`${redirectTo}#${fragment}`);
  }
}

/**
 * The status appears in the body as well as on the response; `error_code` carries the word for the
 * reason.
 */
const refuse = (c: Context, status: ContentfulStatusCode, code: string, message: string): Response =>
  c.json({ code: status, error_code: code, msg: message }, status);

/**
 * Picks the fields one by one, so the password stays out. The confirmation fields are absent, not
 * null, while the address is unconfirmed, and each provider yields one identity.
 */
const wireUser = (account: Account) => ({
  id: account.id,
  aud: 'authenticated',
  role: 'authenticated',
  email: account.email,
  phone: '',
  ...(account.confirmedAt && { email_confirmed_at: account.confirmedAt, confirmed_at: account.confirmedAt }),
  last_sign_in_at: account.lastSignInAt,
  app_metadata: { provider: account.providers[0], providers: account.providers },
  user_metadata: inStoredOrder(account.metadata),
  identities: account.providers.map((provider) => ({
    identity_id: `${provider}-${account.id}`,
    id: account.id,
    user_id: account.id,
    identity_data: { email: account.email, sub: account.id, ...account.metadata },
    provider,
    last_sign_in_at: account.lastSignInAt,
    created_at: account.createdAt,
    updated_at: account.updatedAt,
  })),
  created_at: account.createdAt,
  updated_at: account.updatedAt,
  is_anonymous: false,
});

/** The answer to a sign-up whose address has an account already. It differs from a new one only in `identities`. */
const madeUpUser = (email: string, metadata: Body, now: string) => ({
  id: randomUUID(),
  aud: 'authenticated',
  role: '',
  email,
  phone: '',
  confirmation_sent_at: now,
  app_metadata: { provider: 'email', providers: ['email'] },
  user_metadata: inStoredOrder(metadata),
  identities: [],
  created_at: now,
  updated_at: now,
  is_anonymous: false,
});

/** The real service gives JSON back with its keys by length, then by alphabet, however they were sent. */
function inStoredOrder(value: unknown): unknown {
  // Lists keep their order; only the objects inside them are sorted.
  if (Array.isArray(value)) return value.map(inStoredOrder);
  if (!isRecord(value)) return value;
  // The keys "name", "id" and "age" come out as "id", "age", "name": lengths 2, 3, 4. The alphabet
  // decides only between equal lengths.
  const keys = Object.keys(value).sort((a, b) => a.length - b.length || a.localeCompare(b));
  return Object.fromEntries(keys.map((key) => [key, inStoredOrder(value[key])]));
}
