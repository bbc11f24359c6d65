export interface DealNewsCategory {
  slug: string;
  name: string;
}

const categories: readonly DealNewsCategory[] = [
  { slug: 'amazon', name: 'Amazon' },
  { slug: 'walmart', name: 'Walmart' },
  { slug: 'best-buy', name: 'Best Buy' },
];

/** The stores whose deal news can be followed. The list is fixed, so it never loads and never fails. */
export const useDealNewsCategories = () => ({ categories });
