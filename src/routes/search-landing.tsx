export { SearchLandingScreen as default } from '@/components/search/SearchLandingScreen';
