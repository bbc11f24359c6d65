export { AttributionTest as default } from '@/components/admin/AttributionTest';
