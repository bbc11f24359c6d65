import { useEffect } from 'react';

import type { FeedCardRow } from '@/components/interstitials/feedCardRows';
import { useFeedCards } from '@/components/interstitials/useFeedCards';
import { useFilters } from '@/hooks/useFilters';

interface HomeCardsProps {
  dealCount: number;
  onChange: (cards: readonly FeedCardRow[]) => void;
}

/** Hands the feed its cards. It is a component so that their code can load after the start. */
export function HomeCards({ dealCount, onChange }: HomeCardsProps) {
  const category = useFilters().values.categories[0];
  const cards = useFeedCards({ section: 'mobile:explore', dealCount, category, withMembership: true });
  useEffect(() => onChange(cards), [cards, onChange]);
  return null;
}
