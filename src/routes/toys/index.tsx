import { CategoryLanding } from '@/components/category/CategoryLanding';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function ToysScreen() {
  return <CategoryLanding config={categoryLandingConfigs.toys} />;
}
