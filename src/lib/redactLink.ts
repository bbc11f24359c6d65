import { isPlainRecord } from '@korvanta/api/records';

const REDACTED = '[redacted]';

/** What sign-in links carry and nobody but the sign-in may see. */
const SECRET_NAMES = 'access_token|refresh_token|token|token_hash|password|otp';
/** "code" is a promo code as often as it is a secret. */
const PRIVATE_NAMES = `${SECRET_NAMES}|code|email|phone|phone_number`;

/** A name with its value, in a query or in JSON. */
const pairsOf = (names: string, flags: string) =>
  new RegExp(`(^|[^\\w-])(?:(${names})=[^&#]*|(${names})"\\s*:\\s*"[^"]*)`, flags);

const SECRET_PAIR = pairsOf(SECRET_NAMES, 'i');
const CODE_PAIR = pairsOf('code', 'i');
const PRIVATE_PAIRS = pairsOf(PRIVATE_NAMES, 'gi');
const PRIVATE_NAME = new RegExp(`^(${PRIVATE_NAMES})$`, 'i');
const SIGN_IN =
  /[?&#]type=|^type=|\/(\(?auth\)?|sign-in|sign-up|(reset|forgot|change)-password|change-email)\b/i;

const EMAIL = /[^\s@/?&#=":]{1,64}@[^\s@/?&#=":]{1,255}\.[a-z]{2,}/gi;
/** With a country code, or grouped as people write it. Bare digits are more likely a retailer's item number. */
const PHONE = /(^|[^\w-])(?:\+\d[\d ().+-]{6,18}\d|\(?\d{3}\)?[ .+-]\d{3}[ .+-]\d{4})(?![\w-])/g;

const unescapeByte = (escape: string) => String.fromCharCode(parseInt(escape.slice(1), 16));

function decode(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    // A broken escape must not hide what stands beside it.
    return value.replace(/%[0-7][\da-f]/gi, unescapeByte);
  }
}

/** Deeper than the app wraps a link itself. Without an end, a hostile one could wrap until the stack is full. */
const MAX_LEVELS = 10;

/** Lets `change` see a link, and each value within it decoded, however it was wrapped; or that it is too deep. */
function atAnyDepth(
  link: string,
  change: (text: string, isTooDeep?: boolean) => string,
  levels = MAX_LEVELS,
): string {
  // Letters need no escape, but a name can hide behind one.
  const plain = link.replace(/%(?:[46][1-9a-f]|[57][\da]|5f)/gi, unescapeByte);
  return change(plain).replace(/[^?&#=]+/g, (value) => {
    const decoded = decode(value);
    if (decoded === value) return value;
    const changed = levels > 0 ? atAnyDepth(decoded, change, levels - 1) : change(decoded, true);
    return changed === decoded ? value : changed.replace(/[%?&#=/ ]/g, encodeURIComponent);
  });
}

/** Whether a link holds something that signs a shopper in, and so may not be stored. */
export function holdsSecret(link: string): boolean {
  let isFound = false;
  atAnyDepth(link, (text, isTooDeep = false) => {
    isFound ||= isTooDeep || SECRET_PAIR.test(text) || (CODE_PAIR.test(text) && SIGN_IN.test(text));
    return text;
  });
  return isFound;
}

/** Without one of these a text holds nothing private, and need not be searched for it. */
const MAY_BE_PRIVATE = /[="@%\d]/;

/** The link as it may be logged, reported or sent: without secrets, e-mail addresses and phone numbers. */
export function redactLink(link: string): string {
  if (!MAY_BE_PRIVATE.test(link)) return link;
  return atAnyDepth(link, (text, isTooDeep) =>
    isTooDeep
      ? REDACTED
      : text
          .replace(PRIVATE_PAIRS, (_, before: string, inQuery?: string, inJson?: string) =>
            inQuery ? `${before}${inQuery}=${REDACTED}` : `${before}${inJson}":"${REDACTED}`,
          )
          .replace(EMAIL, REDACTED)
          .replace(PHONE, `$1${REDACTED}`),
  );
}

const TEST_SIGN_IN_LINK = /^korvanta:\/+revyl-auth(?:[/?]|$)/i;

/** A link from outside as it may be logged or reported. One that names a test account is not shown at all. */
export const redactIncomingLink = (link: string): string =>
  TEST_SIGN_IN_LINK.test(link) ? 'korvanta://revyl-auth?[REDACTED]' : redactLink(link);

function redactValue(value: unknown): unknown {
  if (typeof value === 'string') return redactIncomingLink(value);
  if (Array.isArray(value)) return value.map(redactValue);
  return isPlainRecord(value) ? redactLinkParams(value) : value;
}

/**
 * Redacts parameters that a router has taken apart, or any other record that may hold links. The router hands a link's
 * fragment on under the name "#".
 */
export function redactLinkParams<T>(params: Readonly<Record<string, T>>): Record<string, T | string> {
  return Object.fromEntries(
    Object.entries(params).flatMap(([name, value]): [string, T | string][] => {
      const shown = PRIVATE_NAME.test(name) ? REDACTED : (redactValue(value) as T);
      return name === '#' && shown !== value ? [] : [[redactLink(name), shown]];
    }),
  );
}
