import { CategoryAisleDetail } from '@/components/category/CategoryAisleDetail';
import { categoryLandingConfigs } from '@/constants/categoryLandings';

export default function AisleDetailScreen() {
  return <CategoryAisleDetail config={categoryLandingConfigs.sports} />;
}
