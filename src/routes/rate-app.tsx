export { RateAppScreen as default } from '@/components/reviews/RateAppScreen';
