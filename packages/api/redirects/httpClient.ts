/** The head of a reply, with its body for those who wait for its end. */
export interface RedirectResponse {
  status: number;
  url?: string;
  headers: { get: (name: string) => string | null };
  body?: { getReader: () => BodyReader } | null;
}

interface BodyReader {
  read: () => Promise<{ done: boolean }>;
  releaseLock: () => void;
}

interface RedirectRequest {
  method: 'GET';
  redirect: 'manual';
  credentials: 'omit';
  headers: Record<string, string>;
  signal: AbortSignal;
}

/** An HTTP client that leaves redirects to the caller and shows their headers. */
export type RedirectHttpClient = (url: string, request: RedirectRequest) => Promise<RedirectResponse>;

let platformClient: RedirectHttpClient = (url, request) => fetch(url, request);

/** The app hands over its native client; a browser's own hides where a redirect leads. */
export function setRedirectHttpClient(client: RedirectHttpClient): void {
  platformClient = client;
}

export const fetchBestBuyRedirect: RedirectHttpClient = (url, request) => platformClient(url, request);
export const fetchWalmartRedirect: RedirectHttpClient = (url, request) => platformClient(url, request);
