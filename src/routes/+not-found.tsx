export { NotFoundScreen as default } from '@/components/app-shell/NotFoundScreen';
