import { SubcategoryPage } from '@/components/category/SubcategoryPage';
import { householdScope } from '@/components/household/householdScope';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function SubcategoryScreen() {
  return <SubcategoryPage config={categoryLandingConfigs.household} scopeOf={householdScope} />;
}
