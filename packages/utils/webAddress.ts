import { WEB_HOST } from '@korvanta/constants';

export function parseAddress(text: string, base?: string): URL | null {
  try {
    return new URL(text, base);
  } catch {
    return null;
  }
}

/** The domain itself or one below it, in any letter case. */
export const isHostOf = (domain: string, host: string): boolean =>
  `.${host}`.toLowerCase().endsWith(`.${domain}`.toLowerCase());

export const isProductHost = (host: string): boolean => isHostOf(WEB_HOST, host);

export const hasWebScheme = (text: string): boolean => /^https?:\/\//i.test(text);

export const withWebScheme = (text: string): string => (hasWebScheme(text) ? text : `https://${text}`);

/** An address without the marks of the sentence that it ends. */
export const withoutTrailingPunctuation = (text: string): string => text.replace(/[.,!?;:]+$/, '');
