import { router, useSegments } from 'expo-router';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useCommunityEnabled } from '@/hooks/useCommunityFlags';
import { useGivenUpSignIn } from '@/hooks/useGivenUpSignIn';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { COMMUNITY_TAB_PATH, composePath, isComposePath } from '@/lib/community/composePath';
import { returnToTabs } from '@/lib/navigation/moves';
import { usePendingAuthTargetStore } from '@/stores/pending-auth-target-store';
import {
  COMMUNITY_COMPOSE_PARAM,
  communityProductKey,
  getCommunityPickProduct,
} from '@korvanta/community-composer/products';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** Starts a post about a deal, by way of sign-in for a guest. Nothing while the community is off, or has no tab in this market. */
export function usePostDealToCommunity(): ((deal: ProductDeal) => void) | undefined {
  const hasTab = useMarketplaceCapabilities().features.collections;
  const isEnabled = useCommunityEnabled() && hasTab;
  const isSignedIn = useAuth().user !== null;
  const isInTabs = useSegments()[0] === '(tabs)';
  const { track } = useAnalytics();

  useGivenUpSignIn(isComposePath);

  function post(deal: ProductDeal) {
    const product = getCommunityPickProduct(deal);
    if (!product) return;
    const key = communityProductKey(product);
    track('deal_post_to_community_clicked', { asin: key });
    if (isSignedIn) {
      const composer = { pathname: COMMUNITY_TAB_PATH, params: { [COMMUNITY_COMPOSE_PARAM]: key } } as const;
      // From a page above the tabs, `navigate` would open a second copy of them.
      return isInTabs ? router.navigate(composer) : returnToTabs(composer);
    }
    usePendingAuthTargetStore.getState().setPendingAuthTarget(composePath(key));
    router.push({ pathname: '/(auth)', params: { next: composePath(key) } });
  }

  return isEnabled ? post : undefined;
}

/** Starts a post about this deal; nothing for a deal that no post can point at. */
export function usePostThisDeal(deal: ProductDeal): (() => void) | undefined {
  const post = usePostDealToCommunity();
  return post && getCommunityPickProduct(deal) ? () => post(deal) : undefined;
}
