import { GatedRetailerScreen } from '@/components/retailer/GatedRetailerScreen';

export default function WalmartScreen() {
  return <GatedRetailerScreen platform="walmart" />;
}
