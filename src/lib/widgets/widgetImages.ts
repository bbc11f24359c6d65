import { encodeBase64 } from '@korvanta/utils/base64';

import type { TopPicksWidgetPayload } from './payload';

const WIDGET_IMAGE_MAX_BASE64_LENGTH = 200_000;
const TIME_LIMIT_MS = 10_000;

/** The pictures as Base64, by their deal's key. */
export type WidgetImages = Record<string, string | undefined>;

async function download(url: string, signal: AbortSignal): Promise<string | undefined> {
  const answer = await fetch(url, { signal });
  if (!answer.ok) return undefined;
  const bytes = new Uint8Array(await answer.arrayBuffer());
  if (Math.ceil(bytes.length / 3) * 4 > WIDGET_IMAGE_MAX_BASE64_LENGTH) return undefined;
  return encodeBase64(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

/** A picture that fails, is too large or takes too long is simply missing. */
function fetchImageBase64(url: string): Promise<string | undefined> {
  const transfer = new AbortController();
  return new Promise((resolve) => {
    const timer = setTimeout(() => {
      transfer.abort();
      resolve(undefined);
    }, TIME_LIMIT_MS);
    download(url, transfer.signal)
      .then(resolve, () => resolve(undefined))
      .finally(() => clearTimeout(timer));
  });
}

export async function collectWidgetImages({ deals }: TopPicksWidgetPayload): Promise<WidgetImages> {
  const pictures = deals.map(async ({ key, remoteImageUrl: url }) => [
    key,
    url ? await fetchImageBase64(url) : undefined,
  ]);
  return Object.fromEntries(await Promise.all(pictures));
}
