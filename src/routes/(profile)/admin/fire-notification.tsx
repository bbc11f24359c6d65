export { FireNotificationScreen as default } from '@/components/admin/FireNotificationScreen';
