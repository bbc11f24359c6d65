import { getMarketplaceCapabilities, setSelectedMarket } from '@korvanta/marketplace';
import { logger, type RequestEvent, setRequestEventListener } from '@korvanta/utils/logger';

import { previewBackendUrl } from './backendTargets';
import { createApiClient } from './client';
import { reply, scriptFetch, silence } from './testing/scriptedFetch';
import type { ApiRequestOptions } from './types';

const PRIMARY = 'https://primary.test/rest';
const FALLBACK = 'https://fallback.test';

const createClient = () => createApiClient({ primaryUrl: PRIMARY, fallbackUrl: FALLBACK });

/** Lets a request run to its end, whatever time that takes. */
async function settle<T>(request: Promise<T>): Promise<T> {
  const result = request.then(
    (value) => () => value,
    (error: unknown) => () => {
      throw error;
    },
  );
  await jest.runAllTimersAsync();
  return (await result)();
}

let events: RequestEvent[];

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(logger, 'error').mockImplementation();
  jest.spyOn(logger, 'warn').mockImplementation();
  events = [];
  setRequestEventListener((event) => events.push(event));
});

afterEach(() => {
  setRequestEventListener(null);
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a failing primary is tried three times with growing pauses, then the fallback once', async () => {
  const sent = scriptFetch(({ url }) => (url.startsWith(FALLBACK) ? reply(['saved']) : reply('down', 500)));
  await expect(settle(createClient().get('/blog', { page: 2 }))).resolves.toEqual(['saved']);
  expect(sent.map(({ url, at }) => [url, at])).toEqual([
    [`${PRIMARY}/blog?page=2`, 0],
    [`${PRIMARY}/blog?page=2`, 1000],
    [`${PRIMARY}/blog?page=2`, 4000],
    [`${FALLBACK}/blog?page=2`, 4000],
  ]);
  expect(new Set(sent.map(({ headers }) => headers['x-request-id'])).size).toBe(4);
  expect(events).toMatchObject([{ success: true, isFallback: true, attempt: 1 }]);
});

test('a missing resource ends the request', async () => {
  const sent = scriptFetch(() => reply({ detail: 'gone' }, 404));
  await expect(settle(createClient().get('/blog/old'))).rejects.toMatchObject({
    name: 'ApiError',
    statusCode: 404,
    message: 'HTTP 404: Not Found - {"detail":"gone"}',
  });
  expect(sent).toHaveLength(1);
  expect(events).toMatchObject([{ success: false, status: 404 }]);
});

test.each<[string, ApiRequestOptions, number]>([
  ['a single attempt', { retries: 1, skipFallback: true }, 1],
  ['two attempts and the fallback', { retries: 2 }, 3],
  ['no fallback', { skipFallback: true }, 3],
])('%s', async (_, options, transfers) => {
  const sent = scriptFetch(() => new TypeError('Network request failed'));
  await expect(settle(createClient().get('/blog', undefined, options))).rejects.toMatchObject({
    name: 'NetworkError',
  });
  expect(sent).toHaveLength(transfers);
});

test('a time-out goes on to the fallback at once, and hides credentials where it is told', async () => {
  const sent = scriptFetch(silence);
  const request = createClient().get('/blog', { access_token: 'abc', page: 1 });
  const message = `Request timeout: ${FALLBACK}/blog?access_token=[redacted]&page=1`;
  await expect(settle(request)).rejects.toMatchObject({ name: 'TimeoutError', message });
  expect(sent.map(({ at }) => at)).toEqual([0, 3000]);
  expect(sent.every(({ signal }) => signal?.aborted)).toBe(true);
  expect(JSON.stringify(jest.mocked(logger.warn).mock.calls)).toContain(
    `${PRIMARY}/blog?access_token=[redac`,
  );
  expect(logger.error).toHaveBeenCalledWith({ context: 'api' }, `[API] ${message}`);
  expect(events).toMatchObject([{ errorType: 'TimeoutError', errorMessage: 'Request timeout' }]);
});

test.each<[string, Record<string, unknown>, ApiRequestOptions, number]>([
  ['of a semantic search', { semantic_search: 'true' }, {}, 6000],
  ['that the caller sets', {}, { timeout: 10_000 }, 10_000],
])('the time-out %s', async (_, params, options, milliseconds) => {
  const sent = scriptFetch(silence);
  const request = createClient().get('/blog', params as never, { ...options, silent: true });
  await expect(settle(request)).rejects.toThrow('Request timeout');
  expect(sent[1]?.at).toBe(milliseconds);
  expect(logger.error).not.toHaveBeenCalled();
  expect(events).toEqual([]);
});

test('a caller can cancel before, during and between the attempts', async () => {
  const controller = new AbortController();
  const sent = scriptFetch((_, index) => (index === 0 ? reply('', 500) : silence()));
  const cancel = (at: number) => setTimeout(() => controller.abort(), at);
  cancel(1500);
  const request = () => settle(createClient().get('/blog', {}, { signal: controller.signal }));
  await expect(request()).rejects.toMatchObject({ name: 'CancelledError' });
  expect(sent).toHaveLength(2);
  await expect(request()).rejects.toMatchObject({ message: 'Request cancelled by caller' });
  expect(sent).toHaveLength(2);
});

test('a body may take longer than the time-out, but one that stops for good is given up', async () => {
  const bodyAfter = (milliseconds: number) => {
    const answer = reply('');
    answer.json = () => new Promise((resolve) => setTimeout(() => resolve('late'), milliseconds));
    return answer;
  };
  scriptFetch(() => bodyAfter(20_000));
  await expect(settle(createClient().get('/blog'))).resolves.toBe('late');
  const sent = scriptFetch((_, index) => (index === 0 ? bodyAfter(1e9) : reply('saved')));
  await expect(settle(createClient().get('/blog'))).resolves.toBe('saved');
  expect(sent.map(({ at }) => at)).toEqual([0, 30_000]);
});

test('a web page in place of an answer is a failure of the gateway', async () => {
  const page = () => new Response('<html>', { headers: { 'content-type': 'text/html; charset=utf-8' } });
  scriptFetch(({ url }) => (url.startsWith(FALLBACK) ? reply('saved') : page()));
  await expect(settle(createClient().get('/blog'))).resolves.toBe('saved');
  scriptFetch(page);
  await expect(settle(createClient().get('/blog'))).rejects.toMatchObject({ name: 'BackendError' });
});

test('a request with a cache mode is neither timed nor cancelled', async () => {
  const controller = new AbortController();
  const later = () => new Promise<Response>((resolve) => setTimeout(() => resolve(reply('late')), 20_000));
  const sent = scriptFetch(later);
  setTimeout(() => controller.abort(), 100);
  const request = createClient().get('/blog', {}, { cache: 'no-store', signal: controller.signal });
  await expect(settle(request)).resolves.toBe('late');
  expect(sent).toMatchObject([{ cache: 'no-store', signal: undefined }]);
});

test('a catalog of another market or currency is refused and asked for again', async () => {
  const { marketplace_id } = getMarketplaceCapabilities('UK');
  const deals = { data: [{ price: 5 }], marketplace_id };
  const sent = scriptFetch((_, index) => reply({ ...deals, currency: index === 0 ? 'USD' : 'GBP' }));
  const request = createClient().get('/deals', { store: 'walmart' }, { marketplace: 'UK' });
  await expect(settle(request)).resolves.toEqual([{ price: 5, currency: 'GBP', marketplace_id }]);
  expect(sent.map(({ url }) => url)).toEqual(Array(2).fill(`${PRIMARY}/deals?store=amazon`));

  scriptFetch(() => reply([{ price: 5 }]));
  await expect(settle(createClient().get('/deals', {}, { marketplace: 'UK' }))).rejects.toMatchObject({
    name: 'BackendError',
    statusCode: 502,
    message: 'Backend did not return the requested UK catalog',
  });
  await expect(settle(createClient().get('/deals', {}, { marketplace: 'US' }))).resolves.toHaveLength(1);
});

describe('the market of a request', () => {
  afterEach(() => setSelectedMarket('US'));

  test.each<[string, ApiRequestOptions, Record<string, string> | undefined, string]>([
    ['the request names', { marketplace: 'DE', headers: { 'x-marketplace': 'CA' } }, undefined, 'DE'],
    ['its own header names', { headers: { 'x-marketplace': 'CA' } }, { 'X-Marketplace': 'DE' }, 'CA'],
    ['the client is set to', {}, { 'x-marketplace': 'DE' }, 'DE'],
    ['is selected', {}, undefined, 'UK'],
  ])('is the one that %s', async (_, options, headers, market) => {
    setSelectedMarket('UK');
    const sent = scriptFetch(() => reply(1));
    const client = createApiClient({ primaryUrl: PRIMARY, headers: { 'X-App': 'set', ...headers } });
    await settle(client.get('/blog', {}, options));
    expect(sent[0]?.headers).toMatchObject({ 'x-marketplace': market, 'x-app': 'set' });
  });
});

test.each<[string, unknown, unknown, string | null]>([
  ['a record', { a: 1 }, '{"a":1}', 'application/json'],
  ['a list', [1], '[1]', 'application/json'],
  ['text', 'a=1', 'a=1', null],
])('%s is sent as it should be', async (_, body, text, type) => {
  const sent = scriptFetch(() => reply(1));
  await settle(createClient().post('/comments', body));
  expect(sent[0]).toMatchObject({ method: 'POST', body: text });
  expect(sent[0]?.headers['content-type'] ?? null).toBe(type);
});

test('form data goes without a content type, and a GET without a body', async () => {
  const sent = scriptFetch(() => reply(1));
  const headers = { 'content-type': 'text/plain' };
  await settle(createClient().post('/comments', new FormData(), { headers }));
  await settle(createClient().get('/comments', {}, { body: { a: 1 } }));
  expect(sent[0]?.headers['content-type']).toBeUndefined();
  expect(sent[1]?.body).toBeUndefined();
});

describe('a warmed request', () => {
  test('is handed to the same GET within five seconds', async () => {
    const sent = scriptFetch((_, index) => reply(index));
    const client = createClient();
    client.warm('/blog', { page: 1 });
    await jest.advanceTimersByTimeAsync(4000);
    await expect(client.get('/blog', { page: 1 })).resolves.toBe(0);
    await expect(client.get('/blog', { page: 1 })).resolves.toBe(1);
    expect(sent).toHaveLength(2);
  });

  test('is dropped afterwards, or when its headers are not those of the GET', async () => {
    const sent = scriptFetch((_, index) => (index === 0 ? silence() : reply(index)));
    const client = createClient();
    client.warm('/blog');
    await jest.advanceTimersByTimeAsync(0);
    await expect(client.get('/blog', undefined, { headers: { Authorization: 'me' } })).resolves.toBe(1);
    await jest.advanceTimersByTimeAsync(5000);
    expect(sent[0]?.signal?.aborted).toBe(true);
    await expect(client.get('/blog')).resolves.toBe(2);
  });

  test('that failed is sent again, and one that hangs is bound by the time-out of the GET', async () => {
    const sent = scriptFetch((_, index) =>
      index === 0 ? reply('', 503) : index === 1 ? reply(1) : silence(),
    );
    const client = createClient();
    client.warm('/blog');
    await jest.advanceTimersByTimeAsync(0);
    await expect(client.get('/blog')).resolves.toBe(1);

    client.warm('/blog');
    await jest.advanceTimersByTimeAsync(0);
    const request = client.get('/blog', {}, { retries: 1, skipFallback: true, timeout: 100 });
    await expect(settle(request)).rejects.toThrow('Request timeout');
    expect(sent).toHaveLength(3);
    expect(sent[2]?.signal?.aborted).toBe(true);
  });
});

describe('a preview backend', () => {
  const preview = previewBackendUrl(12);

  test('that does not answer is replaced before anything is sent to it', async () => {
    const sent = scriptFetch(({ url }) => (url.startsWith(preview) ? silence() : reply('ok')));
    const client = createApiClient({ primaryUrl: preview, fallbackUrl: FALLBACK });
    await expect(settle(client.get('/blog'))).resolves.toBe('ok');
    expect(sent.map(({ url, at }) => [url, at])).toEqual([
      [`${preview}/health`, 0],
      [`${FALLBACK}/blog`, 3000],
    ]);
    expect(client.getConfig().primaryUrl).toBe(FALLBACK);
  });

  test('that is left before its check has ended changes nothing', async () => {
    scriptFetch(() => reply('', 503));
    const client = createApiClient({ primaryUrl: preview, fallbackUrl: FALLBACK });
    client.updateConfig({ primaryUrl: PRIMARY });
    await jest.runAllTimersAsync();
    expect(client.getConfig().primaryUrl).toBe(PRIMARY);
  });

  test('may lack what the fallback has', async () => {
    const sent = scriptFetch(({ url }) =>
      url.endsWith('/health') ? reply('') : url.startsWith(preview) ? reply('', 404) : reply('found'),
    );
    const client = createApiClient({ primaryUrl: preview, fallbackUrl: FALLBACK });
    await expect(settle(client.get('/blog', {}, { skipFallback: true }))).resolves.toBe('found');
    expect(sent).toHaveLength(3);
    expect(events).toMatchObject([{ success: true }]);
  });
});
