/*
 * Handles a signed-in person's changes to e-mail address, newsletter and text messages. A new
 * address takes two calls: the request checks it and mails a code, and the confirmation uses up
 * that code and moves the account over. Pending changes, newsletter rows and the record of text
 * message checks live inside the factory, so each run of it starts with fresh ones. The handlers
 * rely on `refuse` never returning: what follows it would otherwise run without an account or row.
 */
import { type Context, Hono } from 'hono';

import { refuse, requireUserId } from '../caller';
import { MINUTE } from '../clock';
import { defineFeature } from '../feature';
import type { Row } from '../supabase/Database';
import { verifyToken } from '../supabase/tokens';

/**
 * There is at most one per account, as the map's key is the account id. A new request replaces the
 * old code and restores the attempts. `sentAt` is in milliseconds of the backend's clock.
 */
interface PendingChange {
  email: string;
  code: string;
  sentAt: number;
  attemptsLeft: number;
}

/** The web API's part in an account: a new e-mail address, newsletter, text messages. */
export default defineFeature((backend) => {
  const { accounts, clock, database } = backend;
  const pending = new Map<string, PendingChange>();

  const accountOf = (c: Context) => accounts.byId(requireUserId(c, backend)) ?? refuse(401, 'Unauthorized');
  const rowOf = (id: string) =>
    database.rows('users').find((user) => user.id === id) ?? refuse(404, 'no profile');
  const fail = (c: Context, error: string, more: object = {}) =>
    c.json({ success: false, error, ...more }, 400);

  /** The newsletter's calls carry the session in two headers of their own. */
  function subscriberOf(c: Context) {
    const claims = accounts.check(`Bearer ${c.req.header('x-access-token')}`);
    const renewal = verifyToken(c.req.header('x-refresh-token') ?? '');
    // Ties the two tokens together: an access token sent with the refresh token of another session
    // is answered with 401.
    const isOneSession = claims && claims.session_id === renewal?.session_id;
    return (isOneSession && accounts.byId(claims.sub)) || refuse(401, 'Unauthorized');
  }

  const newsletter: Row[] = accounts.list().map(({ email }) => ({ email, subscribed: true }));
  // Makes the handler for three routes. True or false fixes the outcome; without a value the
  // body's `subscribed` decides. `??` matters here, since `||` would let the body overrule a fixed
  // false.
  const subscribe = (value?: boolean) => async (c: Context) => {
    const account = subscriberOf(c);
    const { email, subscribed, ...details } = await c.req.json<Row>();
    // Compares the account objects themselves, so the address in the body must lead to the very
    // account of the session.
    if (accounts.byEmail(email) !== account) refuse(403, 'This is not your address');
    // Other fields of the body, such as a language, are kept on the row; the address comes from
    // the account.
    const news = { ...details, email: account.email, subscribed: value ?? Boolean(subscribed) };
    const known = newsletter.find((row) => row.email === account.email);
    if (known) Object.assign(known, news);
    else newsletter.push(news);
    return c.json({ success: true });
  };

  // Holds the rows of `users` themselves, so it works only while lookups return the same object
  // for a person.
  const askedForConfirmation = new Set<object>();

  const web = new Hono()
    .get('/account/email/requirements', (c) => c.json({ requiresPassword: accountOf(c).password !== null }))
    .post('/account/email/request', async (c) => {
      const account = accountOf(c);
      const { newEmail = '', password } = await c.req.json<{ newEmail?: string; password?: string }>();
      const email = newEmail.trim().toLowerCase();
      if (!/^\S+@\S+\.\S+$/.test(email)) return fail(c, 'invalid_email');
      if (email === account.email) return fail(c, 'same_email');
      if (accounts.byEmail(email)) return fail(c, 'email_in_use');
      // An account whose password is null skips both password checks, in line with what
      // `/requirements` reports.
      if (account.password !== null && !password) return fail(c, 'password_required');
      if (account.password !== null && password !== account.password) return fail(c, 'password_incorrect');
      // Without a pending change the wait counts from zero, the start of the epoch, and so is far
      // over a minute. A second request after 20 seconds is told to retry in 40; rounding up
      // avoids answering 0 while time is left.
      const waited = clock.now() - (pending.get(account.id)?.sentAt ?? 0);
      if (waited < MINUTE)
        return fail(c, 'rate_limited', { retryAfterSeconds: Math.ceil((MINUTE - waited) / 1000) });

      const code = accounts.createCode(account.id, 'web_email_change');
      pending.set(account.id, { email, code, sentAt: clock.now(), attemptsLeft: 5 });
      // The code goes to the new address, so entering it shows that the person can read mail
      // there.
      backend.sendMail({
        to: email,
        subject: 'Your code to change your e-mail address',
        text: `Your code: ${code}`,
      });
      return c.json({ success: true, newEmail: email });
    })
    .post('/account/email/confirm', async (c) => {
      const account = accountOf(c);
      const change = pending.get(account.id);
      if (!change) return fail(c, 'no_pending_request');
      // Checked before the code, so a late answer costs no attempt. Exactly 15 minutes is still in
      // time.
      if (clock.now() - change.sentAt > 15 * MINUTE) {
        pending.delete(account.id);
        return fail(c, 'code_expired');
      }
      if ((await c.req.json<{ code?: string }>()).code !== change.code) {
        // Of five wrong codes, the first four report 4, 3, 2 and 1 remaining; the fifth discards
        // the change, and a new request is needed.
        change.attemptsLeft--;
        if (change.attemptsLeft > 0)
          return fail(c, 'code_invalid', { attemptsRemaining: change.attemptsLeft });
        pending.delete(account.id);
        return fail(c, 'too_many_attempts');
      }
      pending.delete(account.id);
      // Asked again because another account may have taken the address since the request. The code
      // is already spent by then, whatever the result.
      if (accounts.byEmail(change.email)) return fail(c, 'email_in_use');
      // Must come before the address is changed below, so that the notice reaches the old one.
      backend.sendMail({
        to: account.email,
        subject: 'Your e-mail address was changed',
        text: `It is now ${change.email}.`,
      });
      account.email = change.email;
      // The profile row has its own copy of the address, which would otherwise keep the old value.
      // An account without a row is still changed.
      const row = database.rows('users').find((user) => user.id === account.id);
      if (row) row.email = change.email;
      return c.json({ success: true });
    })
    .post('/beehiiv/subscribe', subscribe(true))
    .post('/beehiiv/unsubscribe', subscribe(false))
    .post('/beehiiv/update-subscription', subscribe())
    .post('/email/opt-out-followup', (c) => {
      const { email } = subscriberOf(c);
      backend.sendMail({
        to: email,
        subject: 'You are unsubscribed',
        text: 'We only write about your account from now on.',
      });
      return c.json({ success: true });
    })
    .post('/sms/phone-number', async (c) => {
      const row = rowOf(accountOf(c).id);
      const { phoneNumber = '', consentToSmsMarketing: consent } = await c.req.json<{
        phoneNumber?: string;
        consentToSmsMarketing?: boolean;
      }>();
      // Drops a leading 1 only when ten digits follow: "+1 (415) 555-0123" becomes 4155550123.
      const digits = phoneNumber.replace(/\D/g, '').replace(/^1(?=\d{10}$)/, '');
      if (digits.length !== 10) return c.json({ error: 'Please enter a valid US phone number' }, 400);
      // A new number has to go through both looks again; without this it could count as answered
      // at the first.
      askedForConfirmation.delete(row);
      // A number that ends in 0000 takes no text messages.
      const isReachable = !digits.endsWith('0000');
      Object.assign(row, {
        sms_phone_number: `+1${digits}`,
        sms_marketing_consent: consent === true,
        sms_subscription_status: isReachable ? 'pending_confirmation' : 'failed',
      });
      return c.json({
        phoneNumber: row.sms_phone_number,
        subscriptionStatus: row.sms_subscription_status,
        ...(!isReachable && { error: 'This number cannot receive text messages' }),
      });
    })
    /** The text message is still unanswered at the first look, and answered at the second. */
    .post('/sms/confirmation', (c) => {
      const row = rowOf(accountOf(c).id);
      // Has to run before the row is added below, or the first look would already subscribe. A
      // number marked `failed` stays so.
      if (row.sms_subscription_status === 'pending_confirmation' && askedForConfirmation.has(row))
        row.sms_subscription_status = 'subscribed';
      askedForConfirmation.add(row);
      return c.json({ phoneNumber: row.sms_phone_number, subscriptionStatus: row.sms_subscription_status });
    });
  // The table shares this array with the handlers, so its rows show each subscription change at
  // once.
  return { web, tables: { newsletter: { rows: newsletter, key: 'email', read: 'nobody', write: 'nobody' } } };
});
