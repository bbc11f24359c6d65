import { CategoryLanding } from '@/components/category/CategoryLanding';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function SportsScreen() {
  return <CategoryLanding config={categoryLandingConfigs.sports} />;
}
