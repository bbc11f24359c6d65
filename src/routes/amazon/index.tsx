import { RetailerDealsScreen } from '@/components/retailer/RetailerDealsScreen';

export default function AmazonScreen() {
  return <RetailerDealsScreen platform="amazon" />;
}
