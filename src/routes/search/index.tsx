export { SearchResultsScreen as default } from '@/components/search/SearchResultsScreen';
