export { BrandsIndexScreen as default } from '@/components/brands/BrandsIndexScreen';
