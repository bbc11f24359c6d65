import type { Context } from 'hono';

/** Changes the text of an answer on its way out; one that is not JSON stays as it is. */
export async function changeJson(c: Context, change: (text: string) => string): Promise<void> {
  if (!c.res.headers.get('content-type')?.includes('json')) return;
  const text = await c.res.text();
  const headers = new Headers(c.res.headers);
  headers.delete('content-length');
  const { status } = c.res;
  c.res = new Response(status === 204 ? null : change(text), { status, headers });
}
