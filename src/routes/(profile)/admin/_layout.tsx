export { AdminLayout as default } from '@/components/admin/AdminLayout';
