export { ApiSettingsScreen as default } from '@/components/admin/ApiSettingsScreen';
