import { useEffect, useState } from 'react';

import { boostSaturation, mixWithWhite } from '@/lib/colorMath';
import { extractTileColor } from '@/lib/tile-color/extractTileColor';

export function resolveGiveawayImage(
  locale: string,
  imageUrl: string | null,
  imageUrlEs: unknown,
): string | null {
  const spanish = locale.toLowerCase().startsWith('es') && typeof imageUrlEs === 'string' && imageUrlEs;
  return spanish || imageUrl || null;
}

/** The colour behind the top of the page, taken from its poster, and one that can be read on it. */
export function usePosterWash(poster: string) {
  const [base, setBase] = useState('#FB923C');
  useEffect(() => {
    let isShown = true;
    void extractTileColor(poster).then((color) => isShown && color && setBase(color));
    return () => {
      isShown = false;
    };
  }, [poster]);
  const wash = mixWithWhite(boostSaturation(base, 0.35), 0.3);
  return { wash, textColor: brightness(wash) > 115 ? '#111827' : '#FFFFFF' };
}

/** As the eye sees it, from 0 to 255. */
const brightness = (hex: string) =>
  [0.299, 0.587, 0.114].reduce(
    (sum, weight, channel) => sum + weight * parseInt(hex.slice(1 + 2 * channel, 3 + 2 * channel), 16),
    0,
  );
