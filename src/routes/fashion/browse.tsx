export { FashionBrowseScreen as default } from '@/components/fashion/FashionBrowseScreen';
