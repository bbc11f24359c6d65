export { TabBurstScreen as default } from '@/components/test-run/TabBurstScreen';
