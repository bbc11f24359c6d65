export { NotificationPreferencesScreen as default } from '@/components/profile/NotificationPreferencesScreen';
