import { DealListItemSkeleton } from '@/components/deal-card/DealListItemSkeleton';

/** Keeps the place of the first deals while they load. */
export function DealListSkeleton() {
  return Array.from({ length: 5 }, (_, index) => <DealListItemSkeleton key={index} />);
}
