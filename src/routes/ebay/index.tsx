import { GatedRetailerScreen } from '@/components/retailer/GatedRetailerScreen';

export default function EbayScreen() {
  return <GatedRetailerScreen platform="ebay" />;
}
