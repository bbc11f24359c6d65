import {
  ApiError,
  BackendError,
  classifyDealError,
  classifyFetchError,
  getDealErrorDiagnostics,
  isBackendError,
  TimeoutError,
} from './errors';
import { withRetry } from './retry';

test.each([
  ['Network ERROR', 'network'],
  ['connection lost, 503', 'network'],
  [new Error('HTTP 500: Internal Server Error'), 'backend'],
  [new TimeoutError('Request timeout: /deals'), 'backend'],
  [{ detail: 'no such deal' }, 'unknown'],
  [undefined, 'unknown'],
])('%s is a problem of kind %s', (failure, type) => expect(classifyDealError(failure).type).toBe(type));

test.each([
  [401, 'HTTP 401: Unauthorized', 'AuthenticationError', 'Authentication required', 401],
  [403, 'HTTP 403: Forbidden', 'AuthorizationError', 'Access forbidden', 403],
  [400, 'HTTP 400: Bad Request', 'BadRequestError', 'HTTP 400: Bad Request', 400],
  [404, 'HTTP 404: Not Found', 'ApiError', 'HTTP 404: Not Found', 404],
  [429, 'HTTP 429: Too Many Requests', 'ApiError', 'HTTP 429: Too Many Requests', 429],
  [502, 'HTTP 502: Bad Gateway', 'BackendError', 'HTTP 502: Bad Gateway', 502],
  [undefined, 'Server error', 'BackendError', 'Server error', 500],
  [undefined, 'Failed to fetch', 'NetworkError', 'Failed to fetch', undefined],
])('status %s with "%s" becomes %s', (status, text, name, message, statusCode) => {
  const error = classifyFetchError(new Error(text), status);
  expect(error).toBeInstanceOf(ApiError);
  expect(error).toMatchObject({ name, message });
  expect(error.statusCode).toBe(statusCode);
});

test('diagnostics', () => {
  expect(getDealErrorDiagnostics(new TimeoutError('slow'))).toEqual({
    name: 'TimeoutError',
    type: 'timeout',
    message: 'slow',
    isTimeout: true,
  });
  expect(getDealErrorDiagnostics('text')).toMatchObject({ name: 'Unknown', isTimeout: false });
  expect(getDealErrorDiagnostics({ statusCode: '500' }).statusCode).toBeUndefined();
  expect(isBackendError(new ApiError('HTTP 500', 500))).toBe(false);
  expect(isBackendError(new BackendError('HTTP 500', 500))).toBe(true);
});

test('an operation is tried three times with growing pauses', async () => {
  jest.useFakeTimers();
  const start = Date.now();
  const tries: number[] = [];
  const onRetry = jest.fn();
  const failing = async () => {
    tries.push(Date.now() - start);
    throw new Error(`try ${tries.length}`);
  };
  const result = expect(withRetry(failing, onRetry)).rejects.toThrow('try 3');
  await jest.runAllTimersAsync();
  await result;
  expect(tries).toEqual([0, 1000, 4000]);
  expect(onRetry.mock.calls).toEqual([
    [1, 3],
    [2, 3],
  ]);
  jest.useRealTimers();
});
