export { TopDealsScreen as default } from '@/components/top-deals/TopDealsScreen';
