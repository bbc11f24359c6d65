export { StorageExplorerScreen as default } from '@/components/admin/StorageExplorerScreen';
