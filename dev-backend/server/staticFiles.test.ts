/** @jest-environment node */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { brotliCompressSync, brotliDecompressSync } from 'node:zlib';

import { Hono } from 'hono';

import { StaticFiles } from './staticFiles';

/**
 * The 32 hex digits between "-" and "." fit the pattern for hashed names in StaticFiles, so this
 * file gets the year-long cache header.
 */
const HASHED = '/entry-0123456789abcdef0123456789abcdef.js';
const folder = mkdtempSync(path.join(tmpdir(), 'korvanta-'));
/**
 * The served folder lies one level below the temporary one, so that secret.txt exists, one step
 * up, but outside what may be served.
 */
const root = path.join(folder, 'dist');
const write = (name: string, text: string) => writeFileSync(path.join(root, name), text);
const app = new Hono().get('*', new StaticFiles(root).serve);
const get = (address: string, headers = {}) => app.request(address, { headers });

beforeAll(() => {
  mkdirSync(root);
  write('index.html', '<p>app</p>');
  write(HASHED, 'run()');
  writeFileSync(path.join(folder, 'secret.txt'), 'secret');
});

// An unknown path gets the app only if the caller accepts HTML. "/..%2fsecret.txt" decodes and
// normalizes to "/secret.txt", which is not in dist, and "/%" cannot be decoded at all.
test.each([
  ['/', {}, 200, 'no-cache'],
  ['/deal/B0X?from=home', { accept: 'text/html' }, 200, 'no-cache'],
  ['/missing.png', { accept: 'image/*' }, 404, null],
  [HASHED, {}, 200, 'public, max-age=31536000, immutable'],
  ['/..%2fsecret.txt', {}, 404, null],
  ['/%', {}, 400, null],
])('%s', async (address, headers, status, caching) => {
  const answer = await get(address, headers);
  expect([answer.status, answer.headers.get('cache-control')]).toEqual([status, caching]);
});

test('compresses, and tells when nothing has changed', async () => {
  const packed = await get(HASHED, { 'accept-encoding': 'gzip, br' });
  expect(packed.headers.get('content-encoding')).toBe('br');
  expect(brotliDecompressSync(Buffer.from(await packed.arrayBuffer())).toString()).toBe('run()');
  expect((await get(HASHED, { 'if-none-match': packed.headers.get('etag') })).status).toBe(304);
});

// The .br file holds another text than the script itself, so the answer shows which of the two was
// sent.
test('sends a script as the export has packed it', async () => {
  write('large.js', 'runs()');
  writeFileSync(path.join(root, 'large.js.br'), brotliCompressSync('packed()'));
  const answer = await get('/large.js', { 'accept-encoding': 'br' });
  expect(brotliDecompressSync(Buffer.from(await answer.arrayBuffer())).toString()).toBe('packed()');
});

// The first request puts the old page into memory; without it the test would not show that a
// changed file replaces a remembered one.
test('a new build is served at once', async () => {
  await get('/');
  write('index.html', '<p>new app</p>');
  expect(await (await get('/')).text()).toBe('<p>new app</p>');
});
