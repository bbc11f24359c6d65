export { default } from '@/routes/(tabs)/blog/content';
