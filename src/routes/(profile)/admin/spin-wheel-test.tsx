export { SpinWheelTestScreen as default } from '@/components/admin/SpinWheelTestScreen';
