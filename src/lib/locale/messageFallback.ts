import { IntlErrorCode, type IntlError } from 'use-intl';

import { resolveEnglishMessage } from './catalogs';

/**
 * What the translator shows for a message that failed: the English text where a translation is missing,
 * else the full key. A message that exists but cannot be formatted shows its key in English too.
 */
export function getMessageFallback({
  key,
  namespace,
  error,
}: {
  key: string;
  namespace?: string;
  error: IntlError;
}): string {
  const path = namespace ? `${namespace}.${key}` : key;
  if (error.code !== IntlErrorCode.MISSING_MESSAGE) return path;
  return resolveEnglishMessage(path) ?? path;
}

/** The fallback text answers every failure of the translator; nothing more is made of it. */
export function handleIntlError(_error: IntlError): void {}
