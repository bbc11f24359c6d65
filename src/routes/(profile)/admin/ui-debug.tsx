export { UiDebugScreen as default } from '@/components/admin/UiDebugScreen';
