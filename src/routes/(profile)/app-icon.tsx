export { AppIconScreen as default } from '@/components/app-icon/AppIconScreen';
