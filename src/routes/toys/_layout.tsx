export { CategoryStack as default } from '@/components/category/CategoryStack';
