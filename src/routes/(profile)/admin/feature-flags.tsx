export { FeatureFlagsScreen as default } from '@/components/admin/FeatureFlagsScreen';
