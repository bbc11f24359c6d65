import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { api } from '@korvanta/api';
import { findCommunityArticleLink } from '@korvanta/community-composer/articleLinks';
import {
  communityProductKey,
  type CommunityProductRef,
  extractCommunityProduct,
  extractKorvantaShortLink,
  fetchCommunityProductDeals,
  resolveCommunityProduct,
} from '@korvanta/community-composer/products';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const LOOKUP_PAUSE_MS = 500;

interface LinkedProduct {
  product: CommunityProductRef | null;
  /** Absent where the product has no details to show. */
  deal?: ProductDeal;
}

/** Never fails: without details a post still carries its product. */
async function lookUp(link: string): Promise<LinkedProduct> {
  const product = await resolveCommunityProduct(link, api.community.resolveDealLink).catch(() => null);
  if (!product) return { product };
  const key = communityProductKey(product);
  const deal = (await fetchCommunityProductDeals([key], api.deals).catch(() => null))?.get(key);
  return { product, deal: deal?.image || deal?.title ? deal : undefined };
}

/** What the composer's link leads to, looked up once the typing pauses. An article wins over a product. */
export function useLinkedProduct(link: string, onFound: (deal: ProductDeal) => void) {
  const article = findCommunityArticleLink(link);
  const written = article ? null : extractCommunityProduct(link);
  const namesProduct = written !== null || (!article && extractKorvantaShortLink(link) !== null);
  const [result, setResult] = useState<(LinkedProduct & { link: string }) | null>(null);
  if (!namesProduct && result) setResult(null);
  const lookup = useRef<Promise<LinkedProduct> | null>(null);

  const announce = useEffectEvent(onFound);
  useEffect(() => {
    if (!namesProduct) return;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const found = await (lookup.current ??= lookUp(link));
      if (!isCurrent) return;
      setResult({ ...found, link });
      if (found.deal) announce(found.deal);
    }, LOOKUP_PAUSE_MS);
    return () => {
      isCurrent = false;
      lookup.current = null;
      clearTimeout(timer);
    };
  }, [link, namesProduct]);

  return {
    article,
    isResolving: namesProduct && result?.link !== link,
    isNotFound: result?.link === link && !result.deal,
    /** Stays while the next one is looked up. */
    preview: result?.deal,

    /** What a post that is sent now carries. Only a short link has to be waited for. */
    async settle(): Promise<LinkedProduct> {
      if (!namesProduct) return { product: null };
      if (!written) return (lookup.current ??= lookUp(link));
      const isPreviewed =
        result?.product && communityProductKey(result.product) === communityProductKey(written);
      return { product: written, deal: isPreviewed ? result.deal : undefined };
    },
  };
}
