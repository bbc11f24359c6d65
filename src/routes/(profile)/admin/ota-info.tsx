export { OTAInfoScreen as default } from '@/components/admin/OTAInfoScreen';
