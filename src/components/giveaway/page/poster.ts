import { useEffect, useState } from 'react';

import { boostSaturation, brightness, mixWithWhite } from '@/lib/colorMath';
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
