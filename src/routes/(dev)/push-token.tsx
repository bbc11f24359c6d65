export { PushTokenScreenContent as default } from '@/components/admin/PushTokenScreenContent';
