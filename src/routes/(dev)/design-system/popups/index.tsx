export { default } from '@/routes/(dev)/popups';
