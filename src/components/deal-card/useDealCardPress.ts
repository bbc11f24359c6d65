import { useAnalytics } from '@/hooks/useAnalytics';
import { buildDealCardClickEvent } from '@/lib/analytics/dealCardClick';
import { triggerSelection } from '@/lib/platform/haptics';

import { cardFunnel, type CardPressInputs, cardRouteParams } from './press/dealPress';
import { openDeal, pressOnce } from './press/openDeal';

/** The press of a card. It never throws. */
export function useDealCardPress(card: CardPressInputs) {
  const analytics = useAnalytics();
  const handlePressCard = () =>
    pressOnce(() => {
      triggerSelection();
      const ownPress = card.onCustomPress ?? card.onPress;
      if (ownPress) return ownPress();
      openDeal(card.deal, card, {
        funnel: cardFunnel(card),
        params: (from) => cardRouteParams(card, from),
        report: (click) => analytics.track('clicked_deal_card', buildDealCardClickEvent(click)),
      });
    });
  return { handlePressCard };
}
