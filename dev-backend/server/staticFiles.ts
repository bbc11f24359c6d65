/*
 * Answers web requests out of a folder, keeping each file in memory once it was asked for. A
 * request path is decoded, looked up on disk and compared by modification time, so a rebuilt file
 * replaces the remembered one without a restart. The answer then gets its cache headers, and a 304
 * or a body in the best encoding that the caller takes. Page addresses that match no file fall
 * back to index.html, where the app does its own routing.
 */
import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

import type { Context } from 'hono';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
};
/**
 * Tested against the content type, not the file name. PNG, JPEG, WOFF2 and MP4 are left out, as
 * they are compressed already.
 */
const COMPRESSIBLE = /text|json|javascript|svg|font\/[ot]tf|wasm/;
/** Metro and Expo write a hash into the name of every file whose content may change. */
const HASHED_NAME = /[-.][0-9a-f]{12,}\./;

interface StaticFile {
  changedAt: number;
  type: string;
  etag: string;
  plain: Buffer;
  /**
   * Holds promises, not buffers, so that requests arriving together share one compression.
   */
  compressed: Partial<Record<'br' | 'gzip', Promise<Buffer>>>;
}

const compress = {
  br: (data: Buffer) =>
    promisify(brotliCompress)(data, {
      params: { [constants.BROTLI_PARAM_QUALITY]: 6, [constants.BROTLI_PARAM_SIZE_HINT]: data.length },
    }),
  gzip: (data: Buffer) => promisify(gzip)(data, { level: 6 }),
};

/** Serves the exported web app from memory; a path that is no file gets the app itself. */
export class StaticFiles {
  private readonly files = new Map<string, StaticFile>();

  constructor(private readonly root: string) {}

  /**
   * An arrow function in a field keeps its `this` when it is handed to the router as a bare
   * handler.
   */
  readonly serve = async (c: Context): Promise<Response> => {
    const name = decodePath(c.req.path);
    if (name === null) return c.text('bad path', 400);
    const file = name === '/' ? undefined : await this.load(name);
    if (file) return this.answer(c, file, HASHED_NAME.test(name));

    // A missing script or source map stays a 404 even if HTML is accepted, so that no page is sent
    // in place of code.
    const wantsPage =
      c.req.header('accept')?.includes('text/html') && !path.extname(name).match(/^\.(js|map)$/);
    const page = wantsPage || name === '/' ? await this.load('/index.html') : undefined;
    if (page) return this.answer(c, page, false);
    return name === '/' ? c.text('The web app is not built yet: run "npm start".', 404) : c.notFound();
  };

  private async answer(c: Context, file: StaticFile, neverChanges: boolean): Promise<Response> {
    // "no-cache" lets the browser keep a copy but makes it ask each time, with the etag. Hashed
    // names get 31,536,000 seconds, which is 365 days.
    const headers: Record<string, string> = {
      'content-type': file.type,
      'cache-control': neverChanges ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag: file.etag,
      vary: 'Accept-Encoding',
    };
    if (c.req.header('if-none-match') === file.etag) return c.body(null, 304, headers);
    const accepted = c.req.header('accept-encoding') ?? '';
    // Brotli wins wherever both are offered: "gzip, br" gives br.
    const encoding = !COMPRESSIBLE.test(file.type)
      ? undefined
      : /\bbr\b/.test(accepted)
        ? 'br'
        : /\bgzip\b/.test(accepted)
          ? 'gzip'
          : undefined;
    if (!encoding) return c.body(new Uint8Array(file.plain), 200, headers);
    const data = await (file.compressed[encoding] ??= compress[encoding](file.plain));
    return c.body(new Uint8Array(data), 200, { ...headers, 'content-encoding': encoding });
  }

  private async load(name: string): Promise<StaticFile | undefined> {
    const location = path.join(this.root, name);
    // The separator matters: without it, a root "/x/dist" would also let "/x/dist-old" through.
    if (!location.startsWith(this.root + path.sep)) return undefined;
    const found = await stat(location).catch(() => undefined);
    if (!found?.isFile()) return undefined;
    const known = this.files.get(name);
    // The .br neighbour is read again only when the plain file's time has changed.
    if (known?.changedAt === found.mtimeMs) return known;
    const plain = await readFile(location);
    // The export has packed its large scripts.
    const packed = await readFile(`${location}.br`).catch(() => undefined);
    const file: StaticFile = {
      changedAt: found.mtimeMs,
      type: TYPES[path.extname(name).toLowerCase()] ?? 'application/octet-stream',
      etag: `"${createHash('sha1').update(plain).digest('hex').slice(0, 20)}"`,
      plain,
      compressed: packed ? { br: Promise.resolve(packed) } : {},
    };
    this.files.set(name, file);
    return file;
  }
}

/**
 * Decoding has to come before normalizing, or the ".." in "/..%2fsecret.txt" would survive. Null
 * stands for a malformed escape.
 */
function decodePath(requested: string): string | null {
  try {
    return path.posix.normalize(decodeURIComponent(requested));
  } catch {
    return null;
  }
}
