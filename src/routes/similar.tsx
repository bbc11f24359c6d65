export { SimilarDealsScreen as default } from '@/components/similar/SimilarDealsScreen';
