export { NameBrandDeals as default } from '@/components/brands/NameBrandDeals';
