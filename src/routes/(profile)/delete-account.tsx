export { DeleteAccountSheet as default } from '@/components/account/DeleteAccountSheet';
