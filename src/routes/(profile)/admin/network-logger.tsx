export { NetworkLoggerScreen as default } from '@/components/admin/NetworkLoggerScreen';
