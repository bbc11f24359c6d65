export { FashionScreen as default } from '@/components/fashion/FashionScreen';
