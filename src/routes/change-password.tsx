export { ChangePasswordSheet as default } from '@/components/account/ChangePasswordSheet';
