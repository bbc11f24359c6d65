import {
  clearLoggerContext,
  emitRequestEvent,
  extractErrorMessage,
  extractResultCount,
  logger,
  loggerConfig,
  logRequestEvent,
  type RequestEvent,
  setLoggerContext,
  setRequestEventListener,
} from '.';

const error = jest.spyOn(console, 'error').mockImplementation();
const log = jest.spyOn(console, 'log').mockImplementation();
const warn = jest.spyOn(console, 'warn').mockImplementation();

const failed: RequestEvent = {
  endpoint: '/deals?page=2',
  baseUrl: 'https://api.example',
  method: 'GET',
  duration: 20,
  attempt: 1,
  success: false,
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: new Date(2026, 0, 2, 9, 5, 3, 7) });
});

afterEach(() => {
  setRequestEventListener(null);
  clearLoggerContext();
  delete loggerConfig.tailSampling;
});

test('errors and release markers are printed with the time, everything else is silent', () => {
  logger.error({ context: 'cache' }, '[Cache] Broken', new TypeError('no list'), null);
  logger.release('1.2.3');
  for (const level of ['debug', 'info', 'warn', 'log', 'table'] as const) logger[level]('unheard');

  expect(error.mock.calls).toEqual([
    ['[09:05:03.007]', '{"context":"cache"}', '[Cache] Broken', 'TypeError: no list', null],
  ]);
  expect(log.mock.calls).toEqual([['[09:05:03.007]', '[RELEASE]', '1.2.3']]);
  expect(warn).not.toHaveBeenCalled();
});

const cycle: Record<string, unknown> = {};
cycle.self = cycle;

test.each([
  ['a number', 42, '42'],
  ['a message that is no text', { message: 7 }, '7'],
  ['500 characters of JSON', { a: 'x'.repeat(492) }, `{"a":"${'x'.repeat(492)}"}`],
  ['501 characters of JSON', { a: 'x'.repeat(493) }, `{"a":"${'x'.repeat(493)}"...`],
  ['a cycle', cycle, '[object Object]'],
])('the message of %s', (_, value, message) => expect(extractErrorMessage(value)).toBe(message));

test.each([
  [[1, 2], 2],
  [{ items: [1, 2, 3], total: 40 }, 3],
  [{ total: '40', count: 4 }, 4],
  [{ total: '40' }, undefined],
  [null, undefined],
])('the result count of %j', (body, count) => expect(extractResultCount(body)).toBe(count));

test('the listener gets the context under the event, and may fail', () => {
  const listener = jest.fn();
  setLoggerContext({ userId: 'context', platform: 'android' });
  setRequestEventListener(listener);
  emitRequestEvent({ ...failed, userId: 'event' });
  expect(listener).toHaveBeenCalledWith({ ...failed, userId: 'event', platform: 'android' });

  listener.mockImplementation(() => {
    throw new Error('broken');
  });
  emitRequestEvent(failed);
  expect(warn).toHaveBeenCalledTimes(1);
});

test('a failed request is logged without its stack, headers and bodies', () => {
  logRequestEvent({ ...failed, stack: 'secret', requestHeaders: { a: 'secret' }, responseBody: 'secret' });
  logRequestEvent({ ...failed, success: true });

  expect(error).toHaveBeenCalledTimes(1);
  expect(error.mock.lastCall?.slice(1)).toEqual(['✗ GET /deals?page=2', JSON.stringify(failed)]);
});

test('sampling drops a share of the failed requests from the log, not from the listener', () => {
  const listener = jest.fn();
  setRequestEventListener(listener);
  loggerConfig.tailSampling = { errorSampleRate: 25 };
  jest.spyOn(Math, 'random').mockReturnValueOnce(0.24).mockReturnValueOnce(0.25);
  logRequestEvent(failed);
  logRequestEvent(failed);
  expect(error).toHaveBeenCalledTimes(1);
  expect(listener).toHaveBeenCalledTimes(2);
});
