import { CategoryDealList, type CategoryDealListProps } from '@/components/deal-list/CategoryDealList';
import { useFeedCards } from '@/components/interstitials/useFeedCards';
import { useLoadDeals } from '@/hooks/useLoadDeals';

export interface CategoryFeedProps extends Omit<CategoryDealListProps, 'list' | 'cards'> {
  /** The catalog's category, which chooses the hot deals among the cards. */
  category: string;
  /** A list of its own, as a collection is, and no part of the personal feed. */
  isCategoryPage?: boolean;
}

/** The deals that the page's filters ask for, with cards between them. */
export function CategoryFeed({ category, isCategoryPage, ...page }: CategoryFeedProps) {
  const list = useLoadDeals({ isCategoryPage });
  const cards = useFeedCards({ section: 'mobile:deals', dealCount: list.deals.length, category });
  return <CategoryDealList {...page} list={list} cards={cards} />;
}
