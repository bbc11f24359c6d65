import { type Rgb, toHex, toHsl } from '@/lib/colorMath';

import type { ImagePalette } from './readImageColors';

export type { ImagePalette };

const FALLBACK = '#FFFFFF';
const SAMPLE_SIZE = 24;
const memo = new Map<string, ImagePalette>();

/** Reads the colours of an image, once per key and app run. Rejects when the image cannot be read. */
export async function readImageColors(uri: string, key: string): Promise<ImagePalette> {
  const known = memo.get(key);
  if (known) return known;
  const palette = paletteOf(await readPixels(uri));
  memo.set(key, palette);
  return palette;
}

async function readPixels(uri: string): Promise<Uint8ClampedArray> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = uri;
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = SAMPLE_SIZE;
  canvas.height = SAMPLE_SIZE;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('The browser draws no canvas');
  context.drawImage(image, 0, 0, SAMPLE_SIZE, SAMPLE_SIZE);
  return context.getImageData(0, 0, SAMPLE_SIZE, SAMPLE_SIZE).data;
}

interface Swatch {
  count: number;
  red: number;
  green: number;
  blue: number;
}

/** Groups similar pixels; the largest group is the dominant colour, the largest lively one the vibrant one. */
export function paletteOf(pixels: ArrayLike<number>): ImagePalette {
  const swatches = new Map<number, Swatch>();
  for (let at = 0; at + 3 < pixels.length; at += 4) {
    const [red = 0, green = 0, blue = 0, alpha = 0] = [
      pixels[at],
      pixels[at + 1],
      pixels[at + 2],
      pixels[at + 3],
    ];
    if (alpha < 128) continue;
    const group = ((red >> 5) << 6) | ((green >> 5) << 3) | (blue >> 5);
    const swatch = swatches.get(group) ?? { count: 0, red: 0, green: 0, blue: 0 };
    swatches.set(group, {
      count: swatch.count + 1,
      red: swatch.red + red,
      green: swatch.green + green,
      blue: swatch.blue + blue,
    });
  }
  const colors = [...swatches.values()].sort((one, other) => other.count - one.count).map(describe);
  const between = (from: number, to: number) =>
    colors.find(
      ({ saturation, lightness }) =>
        saturation >= from && saturation < to && lightness > 0.25 && lightness < 0.8,
    );
  return {
    platform: 'web',
    dominant: colors[0]?.hex ?? FALLBACK,
    vibrant: between(0.45, Infinity)?.hex ?? FALLBACK,
    muted: between(0.05, 0.45)?.hex ?? FALLBACK,
  };
}

function describe({ count, red, green, blue }: Swatch) {
  const average = (sum: number) => Math.round(sum / count);
  const color: Rgb = [average(red), average(green), average(blue)];
  return { hex: toHex(color), ...toHsl(color) };
}
