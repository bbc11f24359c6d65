export { ChangeEmailSheet as default } from '@/components/account/ChangeEmailSheet';
