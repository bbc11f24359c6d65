import type { ImagePalette } from '@/lib/platform/readImageColors';
import { CF_IMAGES_BASE } from '@korvanta/constants';

const SAMPLE_WIDTH = 64;
/** Where the image service's accounts lie; an image is account, image id and variant below it. */
const IMAGE_SERVICE = CF_IMAGES_BASE.slice(0, CF_IMAGES_BASE.lastIndexOf('/') + 1);

function firstUsable(colors: (string | undefined)[]): string | null {
  for (const color of colors) {
    const digits = color?.replace('#', '');
    if (digits && /^[\da-f]{6}$/i.test(digits)) return `#${digits}`;
  }
  return null;
}

/** The image's main colour. */
export function pickRepresentativeColor(palette: ImagePalette): string | null {
  return palette.platform === 'ios'
    ? firstUsable([palette.background, palette.primary])
    : firstUsable([palette.dominant, palette.vibrant, palette.muted]);
}

/** The image's liveliest colour. */
export function pickVibrantColor(palette: ImagePalette): string | null {
  return palette.platform === 'ios'
    ? firstUsable([palette.primary, palette.secondary, palette.detail, palette.background])
    : firstUsable([palette.vibrant, palette.dominant, palette.muted]);
}

/** A small version of an image of the product's own image service; any other address stays as it is. */
export function colorSampleUri(address: string): string {
  if (!address.startsWith(IMAGE_SERVICE)) return address;
  const [account, image, variant, ...rest] = address.slice(IMAGE_SERVICE.length).split('/');
  if (!account || !image || !variant || rest.length > 0 || /[?#]/.test(address)) return address;
  return `${IMAGE_SERVICE}${account}/${image}/w=${SAMPLE_WIDTH}`;
}
