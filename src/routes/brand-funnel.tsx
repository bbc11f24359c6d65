export { BrandFunnelScreen as default } from '@/components/deal-funnel/BrandFunnelScreen';
