import { View } from 'react-native';
import { useTranslations } from 'use-intl';

import { FilterRow } from '@/components/design-system/filters/filter-row';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { lazyPicture } from '@/components/design-system/lazyPicture';
import { useFilters } from '@/hooks/useFilters';
import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';
import {
  DEAL_CATEGORY_IDS,
  DEAL_CATEGORY_TRANSLATION_KEYS,
  DEAL_CATEGORY_VALUES,
} from '@korvanta/constants/dealCategories';

const ICON_SIZE = 16;
const ICON_PLACE = { width: ICON_SIZE, height: ICON_SIZE };

const CategoryIcon = lazyPicture(async () => {
  await afterFirstScreen();
  return (await import('./parts/CategoryIcon')).CategoryIcon;
});

interface CategoryFilterProps {
  /** Called after the choice has been applied. */
  onCategoryChange?: (categories: string[]) => void;
}

/** A pill for each category; any number of them narrow the screen's list. */
export function CategoryFilter({ onCategoryChange }: CategoryFilterProps) {
  const t = useTranslations('components.filters.categories');
  const { values, setValues } = useFilters();
  const chosen = values.categories;

  function toggle(value: string) {
    const categories = chosen.includes(value)
      ? chosen.filter((other) => other !== value)
      : [...chosen, value];
    setValues({ categories });
    onCategoryChange?.(categories);
  }

  return (
    <FilterRow testID="category-filter">
      {DEAL_CATEGORY_IDS.map((id) => (
        <FilterPill
          key={id}
          label={t(DEAL_CATEGORY_TRANSLATION_KEYS[id])}
          icon={
            <View style={ICON_PLACE}>
              <CategoryIcon id={id} size={ICON_SIZE} />
            </View>
          }
          state={chosen.includes(DEAL_CATEGORY_VALUES[id]) ? 'selected' : 'idle'}
          onPress={() => toggle(DEAL_CATEGORY_VALUES[id])}
        />
      ))}
    </FilterRow>
  );
}
