import { RegionSwitcherSheet } from '@/components/marketplace/RegionSwitcherSheet';

export default function RegionScreen() {
  return <RegionSwitcherSheet />;
}
