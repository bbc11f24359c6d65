import { CategoryLanding } from '@/components/category/CategoryLanding';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function TechScreen() {
  return <CategoryLanding config={categoryLandingConfigs.tech} />;
}
