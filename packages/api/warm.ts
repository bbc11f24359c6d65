import type { ApiRequestContext, HeaderMap } from './types';

const LIFETIME_MS = 5000;

interface ParkedResponse {
  /** Resolves to the reply if it was successful, else to null. Never fails. */
  reply: Promise<Response | null>;
  abort(): void;
}

/** These differ on every attempt and so say nothing about whether two requests are the same. */
const IGNORED_HEADERS = ['x-request-id', 'x-retry-attempt'];

function warmKey(url: string, headers: HeaderMap = {}): string {
  const lines = Object.entries(headers)
    .map(([name, value]) => [name.toLowerCase(), value] as const)
    .filter(([name]) => !IGNORED_HEADERS.includes(name))
    .map(([name, value]) => `${name}:${value}`)
    .sort();
  return [url, ...lines].join('\n');
}

/**
 * Replies that were asked for ahead of time. Each waits for the one GET with the same address and headers that
 * comes within five seconds.
 */
export class WarmResponses {
  private readonly parked = new Map<string, ParkedResponse>();

  park({ url, config }: ApiRequestContext): void {
    const key = warmKey(url, config.headers);
    const controller = new AbortController();
    const response: ParkedResponse = {
      reply: fetch(url, { method: 'GET', headers: config.headers, signal: controller.signal }).then(
        (reply) => (reply.ok ? reply : null),
        () => null,
      ),
      abort: () => controller.abort(),
    };
    this.parked.get(key)?.abort();
    this.parked.set(key, response);
    setTimeout(() => {
      if (this.parked.get(key) !== response) return;
      this.parked.delete(key);
      response.abort();
    }, LIFETIME_MS);
  }

  take(url: string, headers?: HeaderMap): ParkedResponse | undefined {
    if (this.parked.size === 0) return undefined;
    const key = warmKey(url, headers);
    const response = this.parked.get(key);
    this.parked.delete(key);
    return response;
  }
}
