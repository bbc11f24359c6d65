/*
 * Runs the reporting interceptors against a mocked crash reporter, a mocked logger and a listener
 * that collects events, and checks what reaches each of them. Listener, body capture and crash
 * reporter are process-wide settings, so they are set before each test and taken back after it.
 * The last tests cover the retry header and the manager that runs chains of handlers.
 */
import { type CrashReporter, setCrashReporter } from '@korvanta/utils/crashReporter';
import {
  logger,
  type RequestEvent,
  setRequestEventCaptureBodies,
  setRequestEventListener,
} from '@korvanta/utils/logger';

import { ApiError } from '../errors';
import { InterceptorManagerImpl } from './InterceptorManager';
import { loggingErrorInterceptor, loggingResponseInterceptor } from './logging';
import { wideEventErrorInterceptor, wideEventResponseInterceptor } from './requestEvents';
import { createSlowRequestInterceptor } from './slowRequest';
import { retryIndicatorInterceptor } from './stamps';
import { contextOf, replyTo } from '../testing/requestContext';

/**
 * Shared by the tests of the file, which is why its calls are cleared before each of them.
 */
const reporter = { reportMessage: jest.fn(), addBreadcrumb: jest.fn() };
let events: RequestEvent[];

beforeEach(() => {
  jest.clearAllMocks();
  events = [];
  setRequestEventListener((event) => events.push(event));
  setCrashReporter(reporter as unknown as CrashReporter);
  for (const level of ['error', 'warn', 'log'] as const) jest.spyOn(logger, level).mockImplementation();
});

afterEach(() => {
  setRequestEventListener(null);
  // Only one test switches the capture of bodies on; without this line it would stay on for those
  // that follow.
  setRequestEventCaptureBodies(false);
  setCrashReporter(null);
  jest.restoreAllMocks();
});

test('a slow reply is reported without credentials', async () => {
  const handler = createSlowRequestInterceptor();
  // Exactly 5000 ms is not yet slow, because the duration has to exceed the threshold.
  await handler(replyTo('/deals?page=2', {}, 5000));
  expect(reporter.reportMessage).not.toHaveBeenCalled();

  const reply = replyTo('/deals?page=2&authKey=secret', {}, 6543.2);
  // The secret now sits in the address, the params and a header, so each way into the report is
  // tried.
  reply.request.config = { params: { page: 2, authKey: 'secret' }, headers: { Authorization: 'secret' } };
  await handler(reply);
  // 6543.2 ms divided by 1000 and cut to two decimals gives 6.54.
  expect(jest.mocked(logger.warn).mock.calls[0]?.[1]).toBe(
    'slow request: GET /rest/deals?page=2&authKey=[redacted] 6.54s (threshold 5000ms)',
  );
  expect(reporter.reportMessage).toHaveBeenCalledWith('Slow API Request: 6543.2ms', expect.anything());
  const reported = JSON.stringify([reporter.reportMessage.mock.calls, jest.mocked(logger.warn).mock.calls]);
  // In the serialized calls a leaked param or header value would follow a quote, and a leaked
  // query value an equals sign.
  expect(reported).not.toContain('"secret');
  expect(reported).not.toContain('=secret');
});

test('finished requests become events and breadcrumbs', async () => {
  // Response headers are part of an event only while bodies are captured.
  setRequestEventCaptureBodies(true);
  const headers = { 'set-cookie': 'me' };
  await wideEventResponseInterceptor(replyTo('/deals?token=x', { data: { deals: [1, 2] }, headers }));
  expect(events[0]).toMatchObject({
    endpoint: '/rest/deals?token=[redacted]',
    baseUrl: 'https://backend.test',
    method: 'GET',
    success: true,
    resultCount: 2,
    responseHeaders: { 'set-cookie': '[redacted]' },
  });
  expect(reporter.addBreadcrumb).toHaveBeenCalledWith({
    category: 'api',
    message: 'GET /rest/deals?token=[redacted]',
    level: 'info',
    data: { status: 200, duration: 10, attempt: 1 },
  });
});

// Each row gives the request config, whether this is the final attempt, and how many events and
// breadcrumbs are expected.
test.each([
  ['the last failure', {}, true, 1],
  ['an earlier one', {}, false, 0],
  ['one of a silent request', { silent: true }, true, 0],
])('%s is told %#', async (_, config, isFinalAttempt, count) => {
  const failure = new ApiError('HTTP 404: Not Found', 404);
  const context = contextOf('/blog/x', config, { isFinalAttempt });
  // The failure has to come back as the same object, since the interceptor only watches it pass.
  expect(await wideEventErrorInterceptor(failure, context)).toBe(failure);
  expect(events).toHaveLength(count);
  expect(reporter.addBreadcrumb).toHaveBeenCalledTimes(count);
  if (count) expect(events[0]).toMatchObject({ status: 404, errorType: 'ApiError', success: false });
});

test('development lines', async () => {
  // Six keys, one more than the line names, so the list ends in dots.
  const data = { deals: [1], total: 9, a: 1, b: 1, c: 1, d: 1 };
  await loggingResponseInterceptor(replyTo('/deals', { data }));
  expect(jest.mocked(logger.log).mock.calls.map(([, line]) => line)).toEqual([
    '  ✓ Response: 200 OK (10ms)',
    '  ← Data: Object with keys [deals, total, a, b, c...]',
    '    • Deals: 1 items',
    '    • Total: 9',
  ]);
  const context = contextOf('/blog', {}, { attempt: 2, isFallback: true, isFinalAttempt: true });
  await loggingErrorInterceptor(new ApiError('HTTP 500: Oops', 500), context);
  expect(logger.error).toHaveBeenCalledWith(
    { context: 'api' },
    '✗ ApiError | GET /rest/blog | attempt=2 | status=500 | fallback=https://backend.test | error="Oops"',
  );
});

test('only retries say which attempt they are', async () => {
  // On the first attempt the context comes back untouched, so its headers are still undefined.
  const headersAt = async (attempt: number) =>
    (await retryIndicatorInterceptor(contextOf('/blog', {}, { attempt }))).config.headers;
  expect([await headersAt(1), await headersAt(2)]).toEqual([undefined, { 'X-Retry-Attempt': '2' }]);
});

test('a chain runs the handlers it began with, in their order', async () => {
  const manager = new InterceptorManagerImpl();
  const context = contextOf('/blog');
  // With no handlers the very same context comes back.
  expect(await manager.executeRequest(context)).toBe(context);
  const add = (text: string) => (given: typeof context) => ({ ...given, url: given.url + text });
  manager.request.use((given) => {
    // Handlers are numbered from 0, so this removes the second one while the chain is running. The
    // current run still appends "12", and only the next one stops at "1".
    manager.request.eject(1);
    return add('1')(given);
  });
  manager.request.use(add('2'));
  // Ejecting a number that was never given out changes nothing.
  manager.request.eject(7);
  expect((await manager.executeRequest(context)).url).toBe(`${context.url}12`);
  expect((await manager.executeRequest(context)).url).toBe(`${context.url}1`);
  manager.clearAll();
  // Numbers are not used again after clearing: 0 and 1 are gone, so the next handler gets 2. An
  // old number can therefore never eject a newer handler.
  expect(manager.request.use(add('3'))).toBe(2);
});
