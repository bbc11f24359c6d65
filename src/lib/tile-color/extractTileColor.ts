import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { readImageColors } from '@/lib/platform/readImageColors';

import { readColorCache, rememberColor } from './colorCache';
import { colorSampleUri, pickRepresentativeColor, pickVibrantColor } from './palette';

type Mode = 'representative' | 'vibrant';

async function extractColor(address: string, mode: Mode): Promise<string | null> {
  const key = `${mode}:${address}`;
  const known = readColorCache()[key]?.color;
  if (known) {
    rememberColor(key, known);
    return known;
  }
  const palette = await readImageColors(colorSampleUri(address), `${address}:${mode}`);
  const color = (mode === 'vibrant' ? pickVibrantColor(palette) : null) ?? pickRepresentativeColor(palette);
  if (color) rememberColor(key, color);
  return color;
}

const underWay = new Map<string, Promise<string | null>>();

/**
 * The main colour of an image, remembered across runs; null when there is none. Tiles that show the same
 * image at once share one extraction.
 */
export function extractTileColor(address: string | null | undefined): Promise<string | null> {
  if (!address) return Promise.resolve(null);
  const running = underWay.get(address);
  if (running) return running;
  const extraction = extractColor(address, 'representative')
    .catch((error: unknown) => {
      logger.log({ context: LOG_CONTEXTS.UI }, 'extractTileColor failed', address, error);
      return null;
    })
    .finally(() => underWay.delete(address));
  underWay.set(address, extraction);
  return extraction;
}

/** The liveliest colour of an image, remembered across runs; null when there is none. */
export async function extractVibrantTileColor(address: string | null | undefined): Promise<string | null> {
  if (!address) return null;
  try {
    return await extractColor(address, 'vibrant');
  } catch (error) {
    logger.log({ context: LOG_CONTEXTS.UI }, 'extractVibrantTileColor failed', address, error);
    return null;
  }
}
