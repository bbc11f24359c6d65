import { LONGEST_WAIT_MS, TransferGuard } from '@korvanta/api/TransferGuard';
import { isRecord } from '@korvanta/utils/isRecord';

/** Every other call of the client waits for the sign-in server, so it gets the least time. */
const SIGN_IN_TIME_LIMIT_MS = 10_000;
const UPLOAD_TIME_LIMIT_MS = 120_000;
/** Somebody looks at a skeleton meanwhile, and can ask again. */
const READ_TIME_LIMIT_MS = 10_000;

const isSignIn = (url: string) => url.includes('/auth/v1/');
const isSignOut = (url: string) => url.includes('/auth/v1/logout');

function timeLimitOf(url: string, method = 'GET'): number {
  if (isSignIn(url)) return SIGN_IN_TIME_LIMIT_MS;
  if (url.includes('/storage/v1/')) return UPLOAD_TIME_LIMIT_MS;
  return method === 'GET' ? READ_TIME_LIMIT_MS : LONGEST_WAIT_MS;
}

/** Without the server's `expires_at` the client counts `expires_in` from the phone's clock, however that is set. */
function withoutServerTime(text: string): string {
  try {
    const body: unknown = JSON.parse(text);
    return isRecord(body) && body.expires_in ? JSON.stringify({ ...body, expires_at: undefined }) : text;
  } catch {
    return text;
  }
}

async function send(url: string, init: RequestInit): Promise<Response> {
  const guard = new TransferGuard(timeLimitOf(url, init.method), init.signal ?? undefined);
  try {
    const reply = await guard.race(fetch(url, { ...init, signal: guard.signal }));
    if (!isSignIn(url)) return reply;
    const { status, statusText, headers } = reply;
    // The client signs the shopper out over such a reply, but tries again after a lost connection.
    if (url.includes('grant_type=refresh_token') && (status === 429 || status >= 500)) {
      throw new Error(`The session could not be renewed for now (${status})`);
    }
    if (status !== 200) return reply;
    return new Response(withoutServerTime(await guard.race(reply.text())), { status, statusText, headers });
  } finally {
    guard.release();
  }
}

const refusals = new Set<() => void>();

/**
 * Answers what the sign-in server is still asked, as it would once the session is over. The client works in turn, and
 * keeps the session of any answer: whoever signed in next would wait for the old one, and lose their own to it.
 */
export const refuseSignInCalls = (): void => refusals.forEach((refuse) => refuse());

function orRefusal(reply: Promise<Response>): Promise<Response> {
  return new Promise((resolve, reject) => {
    const refuse = () => resolve(new Response('{"error_code":"session_not_found"}', { status: 403 }));
    refusals.add(refuse);
    reply.then(resolve, reject).finally(() => refusals.delete(refuse));
  });
}

/**
 * How the client reaches the backend project: never waiting for ever, and once more with a new token when ours was
 * refused. `renew` takes the refused Authorization header and gives the new token, if there is one.
 */
export const createProjectFetch =
  (renew: (authorization: string) => Promise<string | undefined>): typeof fetch =>
  async (input, init = {}) => {
    const url = String(input);
    const sending = send(url, init);
    const reply = await (isSignIn(url) && !isSignOut(url) ? orRefusal(sending) : sending);
    if (reply.status !== 401 || isSignIn(url)) return reply;
    const headers = new Headers(init.headers);
    const token = await renew(headers.get('Authorization') ?? '');
    if (!token) return reply;
    headers.set('Authorization', `Bearer ${token}`);
    return send(url, { ...init, headers });
  };
