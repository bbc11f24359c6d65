export { DealDetailsScreen as default } from '@/components/deal-funnel/DealDetailsScreen';
