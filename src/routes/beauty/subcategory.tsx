import { CategorySubcategory } from '@/components/category/CategorySubcategory';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function SubcategoryScreen() {
  return <CategorySubcategory config={categoryLandingConfigs.beauty} />;
}
