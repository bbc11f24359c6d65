export { PushTokenScreen as default } from '@/components/admin/PushTokenScreen';
