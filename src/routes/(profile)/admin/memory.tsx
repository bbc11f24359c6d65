export { AdminMemoryScreen as default } from '@/components/admin/AdminMemoryScreen';
