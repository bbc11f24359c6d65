import { CategoryLanding } from '@/components/category/CategoryLanding';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function SnacksScreen() {
  return <CategoryLanding config={categoryLandingConfigs.snacks} />;
}
