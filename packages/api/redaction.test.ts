import { redactBody, redactHeaders, redactParams, redactQuery, stripErrorBodyExcerpt } from './redaction';

test.each([
  ['/deals', '/deals'],
  ['/deals?', '/deals?'],
  ['/deals?author=ann&authorId=2&flag&page=1', '/deals?author=ann&authorId=2&flag&page=1'],
  ['/a?Access_Token=x&page=1', '/a?Access_Token=[redacted]&page=1'],
  ['/a?%74oken=x', '/a?%74oken=[redacted]'],
  ['/a?%zztoken=x&oauth_state=y', '/a?%zztoken=[redacted]&oauth_state=[redacted]'],
  ['https://host/a?session-id=a?b', 'https://host/a?session-id=[redacted]'],
])('the query of %s', (text, redacted) => expect(redactQuery(text)).toBe(redacted));

test('parameters that are not yet text', () =>
  expect(redactParams({ oauth_state: 'x', page: 1 })).toEqual({ oauth_state: '[redacted]', page: 1 }));

test('headers', () => {
  const harmless = { Accept: 'text/html' };
  expect(redactHeaders(harmless)).toBe(harmless);
  expect(redactHeaders(undefined)).toBeUndefined();
  expect(redactHeaders({ Accept: 'a', AUTHORIZATION: 'Bearer x', 'X-Ingest-Token': 'y' })).toEqual({
    Accept: 'a',
    AUTHORIZATION: '[redacted]',
    'X-Ingest-Token': '[redacted]',
  });
});

test('bodies', () => {
  const shared = { price: 1 };
  const body: Record<string, unknown> = {
    'refresh-token': ['a'],
    tokens: 3,
    list: [{ accessToken: 'x', size: 'M' }],
    first: shared,
    second: shared,
    form: new FormData(),
  };
  body.self = body;
  expect(redactBody(body)).toEqual({
    'refresh-token': '[redacted]',
    tokens: 3,
    list: [{ accessToken: '[redacted]', size: 'M' }],
    first: { price: 1 },
    second: '[redacted]',
    form: {},
    self: '[redacted]',
  });
  const nested = (levels: number): unknown => (levels === 0 ? { password: 'x' } : { in: nested(levels - 1) });
  expect(JSON.stringify(redactBody(nested(5)))).toContain('{"password":"[redacted]"}');
  expect(JSON.stringify(redactBody(nested(6)))).toContain('{"in":"[redacted]"}');
});

test.each([
  ['HTTP 500: Internal Server Error - upstream failed\nmore', 'HTTP 500: Internal Server Error'],
  ['HTTP 404: Not Found', 'HTTP 404: Not Found'],
  ['Failed - HTTP 500: no', 'Failed - HTTP 500: no'],
  [undefined, undefined],
])('the excerpt of %s', (message, stripped) => expect(stripErrorBodyExcerpt(message)).toBe(stripped));
