import { GatedRetailerScreen } from '@/components/retailer/GatedRetailerScreen';

export default function BestBuyScreen() {
  return <GatedRetailerScreen platform="bestbuy" />;
}
