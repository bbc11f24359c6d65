import { isRecord } from '@korvanta/utils/isRecord';

import type { CachedImageProps } from './CachedImage';

/** What a source comes down to: its address, or the number of a packaged picture. */
export const sourceIdentity = (source: CachedImageProps['source']) =>
  typeof source === 'object' ? source?.uri : source;

const COMPARED = [
  'cachePolicy',
  'recycleKey',
  'contentFit',
  'showLoadingPlaceholder',
  'resizeMode',
  'tintColor',
  'priority',
  'transition',
  'onLoad',
  'onError',
  'onLoadStart',
  'onLoadEnd',
] as const satisfies readonly (keyof CachedImageProps)[];

/** Whether a picture would be drawn again for nothing. Spoken texts and test ids are not worth a drawing. */
export function looksTheSame(before: CachedImageProps, after: CachedImageProps): boolean {
  return (
    sourceIdentity(before.source) === sourceIdentity(after.source) &&
    COMPARED.every((key) => before[key] === after[key]) &&
    stylesAreEqual(before.style, after.style)
  );
}

/** Equal by value, so that styles written in place do not count as new. */
function stylesAreEqual(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((style, index) => stylesAreEqual(style, other[index]));
  }
  if (!isRecord(one) || !isRecord(other)) return false;
  const keys = Object.keys(one);
  return keys.length === Object.keys(other).length && keys.every((key) => one[key] === other[key]);
}
