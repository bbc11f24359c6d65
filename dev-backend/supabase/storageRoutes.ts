/*
 * Keeps uploaded files in memory, for as long as the routes live, and serves them in the manner of
 * Supabase Storage. A file's key is its bucket followed by its path, such as photos/u1/a.png, and
 * uploading, reading, listing and deleting must all build it alike to find the same file. Uploads
 * and deletions pass mayWrite before the map is touched.
 */
import { type Context, Hono } from 'hono';

import type { Backend } from '../backend';

interface StoredFile {
  type: string;
  data: Uint8Array<ArrayBuffer>;
}

/** The storage buckets; a shopper writes only below a folder named by the own id. */
export function storageRoutes(backend: Backend): Hono {
  const files = new Map<string, StoredFile>();

  const mayWrite = (c: Context, path: string): boolean => {
    const claims = backend.accounts.check(c.req.header('authorization'));
    // In photos/u1/a.png the part at index 1 is u1, which has to be the caller's id.
    return claims !== null && path.split('/')[1] === claims.sub;
  };
  const refused = (c: Context) =>
    c.json(
      { statusCode: '403', error: 'Unauthorized', message: 'new row violates row-level security policy' },
      403,
    );
  // The prefix is searched for, not expected at the start, because the path includes whatever the
  // routes are mounted under.
  const pathOf = (c: Context, prefix: string) =>
    decodeURIComponent(c.req.path.slice(c.req.path.indexOf(prefix) + prefix.length));

  const upload = async (c: Context) => {
    const path = pathOf(c, '/object/');
    if (!mayWrite(c, path)) return refused(c);
    const mayReplace = c.req.method === 'PUT' || c.req.header('x-upsert') === 'true';
    if (files.has(path) && !mayReplace) {
      // The HTTP status is 400 and only the body says 409, so a client has to read the body to
      // recognise a duplicate.
      return c.json({ statusCode: '409', error: 'Duplicate', message: 'The resource already exists' }, 400);
    }
    files.set(path, await readUpload(c));
    const [bucket, ...rest] = path.split('/');
    return c.json({ Id: path, Key: path, bucket, name: rest.join('/') });
  };

  return new Hono()
    .get('/object/public/*', (c) => {
      const file = files.get(pathOf(c, '/object/public/'));
      return file
        ? c.body(file.data, 200, { 'content-type': file.type })
        : c.json({ statusCode: '404', error: 'not_found', message: 'Object not found' }, 400);
    })
    .post('/object/list/:bucket', async (c) => {
      const { prefix } = await c.req.json<{ prefix: string }>();
      // The slash is taken off and put back, so "u1" and "u1/" list the same folder and neither
      // matches u10.
      const folder = `${c.req.param('bucket')}/${prefix.replace(/\/$/, '')}/`;
      const names = [...files.keys()].filter((path) => path.startsWith(folder));
      return c.json(names.map((path) => ({ id: path, name: path.slice(folder.length) })));
    })
    .post('/object/*', upload)
    .put('/object/*', upload)
    .delete('/object/:bucket', async (c) => {
      const { prefixes } = await c.req.json<{ prefixes: string[] }>();
      const paths = prefixes.map((path) => `${c.req.param('bucket')}/${path}`);
      // One foreign path refuses the whole request before anything is deleted.
      if (!paths.every((path) => mayWrite(c, path))) return refused(c);
      // delete() is false for a path that was not there, so the answer names just the files that
      // went.
      const removed = paths.filter((path) => files.delete(path));
      return c.json(removed.map((name) => ({ name })));
    });
}

/** The client sends bytes as they are, but files of a browser within a form. */
async function readUpload(c: Context): Promise<StoredFile> {
  const type = c.req.header('content-type') ?? 'application/octet-stream';
  // The type of a multipart request describes the form, so the file's own type is used further
  // down.
  if (!type.startsWith('multipart/')) return { type, data: new Uint8Array(await c.req.arrayBuffer()) };
  const form = await c.req.formData();
  const file = [...form.values()].find((value) => typeof value !== 'string');
  return {
    type: file?.type || 'application/octet-stream',
    data: file ? new Uint8Array(await file.arrayBuffer()) : new Uint8Array(),
  };
}
