export { default } from '@/routes/(profile)/admin/spin-wheel-test';
