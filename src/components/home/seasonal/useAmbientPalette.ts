import { useEffect, useState } from 'react';

import { extractTileColor } from '@/lib/tile-color/extractTileColor';
import { useHomeAmbientStore } from '@/stores/home-ambient-store';

import { ambientColorOf, type SeasonalRailItem } from './railItems';

/** Lends the cards' colours to the page, for as long as the rail stands. */
export function useAmbientPalette(items: readonly SeasonalRailItem[], offsets: number[]): void {
  const [tileColors, setTileColors] = useState<Record<string, string>>({});

  useEffect(() => {
    for (const item of items) {
      const address = item.kind === 'category' && item.graphic?.imageURL;
      if (!address) continue;
      extractTileColor(address).then(
        (color) =>
          color &&
          setTileColors((known) => (known[address] === color ? known : { ...known, [address]: color })),
        () => {},
      );
    }
  }, [items]);

  useEffect(() => {
    const { setPalette, resetPalette } = useHomeAmbientStore.getState();
    setPalette(
      items.map((item) => ambientColorOf(item, tileColors)),
      offsets,
    );
    return resetPalette;
  }, [items, offsets, tileColors]);
}
