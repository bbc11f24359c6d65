import { CategoryLanding } from '@/components/category/CategoryLanding';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function BeautyScreen() {
  return <CategoryLanding config={categoryLandingConfigs.beauty} />;
}
