import { useTranslations } from 'use-intl';

import { FilterRow } from '@/components/design-system/filters/filter-row';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import {
  CATEGORY_ICON_MAP,
  CATEGORY_IDS,
  CATEGORY_TRANSLATION_KEYS,
  CATEGORY_VALUE_MAP,
} from '@/constants/dealCategories';
import { useFilters } from '@/hooks/useFilters';

interface CategoryFilterProps {
  /** After the choice has been applied. */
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
      {CATEGORY_IDS.map((id) => {
        const Icon = CATEGORY_ICON_MAP[id];
        return (
          <FilterPill
            key={id}
            label={t(CATEGORY_TRANSLATION_KEYS[id])}
            icon={<Icon size={16} color={greys.label} />}
            state={chosen.includes(CATEGORY_VALUE_MAP[id]) ? 'selected' : 'idle'}
            onPress={() => toggle(CATEGORY_VALUE_MAP[id])}
          />
        );
      })}
    </FilterRow>
  );
}
