interface SentRequest {
  url: string;
  method: string;
  /** By lower-case name. */
  headers: Record<string, string>;
  body: unknown;
  signal?: AbortSignal | null;
  cache?: RequestCache;
  /** Milliseconds since the script began. */
  at: number;
}

type Answer = Response | Error | Promise<Response>;

export const reply = (data: unknown, status = 200, headers: Record<string, string> = {}): Response =>
  new Response(JSON.stringify(data), {
    status,
    statusText: { 200: 'OK', 404: 'Not Found', 500: 'Internal Server Error' }[status] ?? '',
    headers: { 'content-type': 'application/json; charset=utf-8', ...headers },
  });

/** A transfer that never ends by itself. */
export const silence = (): Promise<Response> => new Promise(() => {});

/** Puts a script in the place of the network. Gives the requests that it receives, as they come. */
export function scriptFetch(answer: (request: SentRequest, index: number) => Answer): SentRequest[] {
  const sent: SentRequest[] = [];
  const start = Date.now();
  global.fetch = (async (url: string, init: RequestInit = {}) => {
    const headers: Record<string, string> = {};
    new Headers(init.headers).forEach((value, name) => (headers[name] = value));
    const { method = 'GET', body, signal, cache } = init;
    const request = { url, method, headers, body, signal, cache, at: Date.now() - start };
    sent.push(request);
    const aborted = new Promise<never>((_, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
    const result = await Promise.race([answer(request, sent.length - 1), aborted]);
    if (result instanceof Error) throw result;
    return result;
  }) as typeof fetch;
  return sent;
}
