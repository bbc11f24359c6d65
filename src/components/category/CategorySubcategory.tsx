import type { CategoryLandingConfig } from '@/constants/categoryLandings';

import { getSubcategoryFilters } from './categoryFilters';
import { SubcategoryPage } from './SubcategoryPage';

export function CategorySubcategory({ config }: { config: CategoryLandingConfig }) {
  return (
    <SubcategoryPage
      config={config}
      scopeOf={(params) => ({
        filters: getSubcategoryFilters(config, params),
        aisle: { name: params.aisle },
      })}
    />
  );
}
