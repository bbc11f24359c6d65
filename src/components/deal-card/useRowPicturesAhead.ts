import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';

import { useIsTablet } from '@/components/design-system/useIsTablet';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { rowPictureAddress } from './row/rowPicture';

/** Loads the pictures of a page that has joined the end of a list, so that its rows are drawn once, and whole. */
export function useRowPicturesAhead(deals: readonly ProductDeal[]): void {
  const device = useIsTablet() ? 'tablet' : 'phone';
  const former = useRef(deals);
  useEffect(() => {
    const added = former.current[0] === deals[0] ? deals.slice(former.current.length) : [];
    former.current = deals;
    const addresses = added.map((deal) => rowPictureAddress(deal, device)).filter(Boolean);
    if (addresses.length > 0) Image.prefetch(addresses).catch(() => {});
  }, [deals, device]);
}
