import { getColors } from 'react-native-image-colors';

/** What an image is made of, as "#rrggbb" texts; iOS names other parts of it than Android and browsers do. */
export interface ImagePalette {
  platform: 'android' | 'ios' | 'web';
  dominant?: string;
  vibrant?: string;
  muted?: string;
  background?: string;
  primary?: string;
  secondary?: string;
  detail?: string;
}

/** Stands in for a part that the image does not have, such as the liveliest colour of a grey one. */
const FALLBACK = '#FFFFFF';

/** Reads the colours of an image, once per key and app run. Rejects when the image cannot be read. */
export function readImageColors(uri: string, key: string): Promise<ImagePalette> {
  return getColors(uri, { fallback: FALLBACK, cache: true, key, quality: 'low', pixelSpacing: 8 });
}
