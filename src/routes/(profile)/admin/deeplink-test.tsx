export { DeeplinkTestScreen as default } from '@/components/admin/DeeplinkTestScreen';
