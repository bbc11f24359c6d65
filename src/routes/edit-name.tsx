export { EditNameSheet as default } from '@/components/profile/EditNameSheet';
