export { NameBrandCategory as default } from '@/components/brands/NameBrandCategory';
