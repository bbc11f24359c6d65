import type { NotionPageBundle } from '@korvanta/api';
import { parseAddress } from '@korvanta/utils/webAddress';

type Reply = Pick<Response, 'ok' | 'status' | 'text'> & { headers: unknown };
export type ContentFetch = (address: string, options?: { method?: string }) => Promise<Reply>;

const normalizeNotionId = (id: string) => id.toLowerCase().replace(/-/g, '');

export function notionReplayKeyFromUrl(address: string): string | null {
  const url = parseAddress(address);
  const path = url?.pathname.slice(Math.max(0, url.pathname.indexOf('/v1/')));
  const [, kind, id, children] = path?.match(/^\/v1\/(pages|blocks)\/([\da-fA-F-]+)(\/children)?$/) ?? [];
  if (!url || !id || (children && kind === 'pages')) return null;
  const cursor = children && url.searchParams.get('start_cursor');
  return `${kind}/${normalizeNotionId(id)}${children ?? ''}${cursor ? `?cursor=${cursor}` : ''}`;
}

/** Answers from the bundle what it can; only the rest goes over the network. */
export const createBundleFetch =
  (bundle: NotionPageBundle, fallback: ContentFetch): ContentFetch =>
  async (address, options) => {
    const isGet = (options?.method ?? 'GET').toUpperCase() === 'GET';
    const key = isGet && notionReplayKeyFromUrl(address);
    const reply = key ? bundle.responses?.[key] : undefined;
    if (reply === undefined) return fallback(address, options);
    return { ok: true, status: 200, headers: new Headers(), text: async () => JSON.stringify(reply) };
  };
