type VideoFailureCategory = 'missing' | 'tls' | 'timeout' | 'network' | 'unknown';

const UNAVAILABLE = 'unavailable';

/** What players say when there is no video at the address. */
const MISSING = [
  /\b(?:response code|http)[:\s]+(?:404|410)\b/,
  /\berror -12938\b/,
  /errordomain\s+(?:error\s+)?-1100\b/,
  /\bfile not found\b/,
  /\burl was not found\b/,
];

const CODES = [/\b[A-Za-z]*ErrorDomain\s+(?:error\s+)?(-?\d+)/, /code[=:\s]+(-?\d+)/i, /http[:\s]+(\d{3})/i];

function categoryOf(message: string): VideoFailureCategory {
  const text = message.toLowerCase();
  const says = (...words: string[]) => words.some((word) => text.includes(word));
  if (MISSING.some((pattern) => pattern.test(text))) return 'missing';
  if (says('tls', 'secure connection')) return 'tls';
  if (says('timed out', 'timeout')) return 'timeout';
  if (says('network', 'offline', 'internet')) return 'network';
  return 'unknown';
}

/** Makes sense of a player's message. The message itself may hold an address and is not passed on. */
export function classifyVideoFailure(message: string) {
  return {
    category: categoryOf(message),
    domain: /\b[A-Za-z]*ErrorDomain\b/.exec(message)?.[0] ?? UNAVAILABLE,
    code: CODES.map((pattern) => pattern.exec(message)?.[1]).find(Boolean) ?? UNAVAILABLE,
  };
}

/** Which video an address stands for, as far as reports may tell. */
export function describeVideoAddress(url: string): { host: string; streamUid: string } {
  try {
    const { host, pathname } = new URL(url);
    return { host, streamUid: /\/([\w-]+)\/manifest\//.exec(pathname)?.[1] ?? 'unknown' };
  } catch {
    return { host: 'invalid', streamUid: 'unknown' };
  }
}
