import type { ReactNode } from 'react';

import { CachedImage } from '@/components/design-system/CachedImage';
import { CategoryPill } from '@/components/design-system/CategoryPill';
import { FilterRow, FilterRowItem } from '@/components/design-system/filters/filter-row';
import { greys } from '@/components/design-system/greys';
import { pillTokens } from '@/components/design-system/surfaceTokens';
import { useStableHandler } from '@/hooks/useStableHandler';
import { triggerSelection } from '@/lib/platform/haptics';

export interface CategoryChoice {
  categories: readonly { name: string; slug: string; iconUrl?: string | null }[];
  selectedCategory: string;
  /** Also for the chip that is selected already. */
  onCategorySelect: (slug: string) => void;
}

const ICON = { width: pillTokens.iconSize, height: pillTokens.iconSize };

/** The collections as a row of chips, which keeps the selected one in view. */
export function CategorySelector({
  leadingItem,
  categories,
  selectedCategory,
  isLoading = false,
  onCategorySelect,
}: CategoryChoice & { leadingItem?: ReactNode; isLoading?: boolean }) {
  const select = useStableHandler((slug: string) => {
    if (slug !== selectedCategory) triggerSelection();
    onCategorySelect(slug);
  });

  return (
    <FilterRow
      leading={leadingItem}
      activeKey={selectedCategory}
      loading={isLoading || categories.length === 0}
      testID="top-category-selector"
    >
      {categories.map(({ name, slug, iconUrl }) => (
        <FilterRowItem key={slug} itemKey={slug}>
          <CategoryPill
            label={name}
            selected={slug === selectedCategory}
            icon={
              iconUrl ? (
                <CachedImage
                  source={iconUrl}
                  tintColor={greys.label}
                  showLoadingPlaceholder={false}
                  style={ICON}
                />
              ) : undefined
            }
            onPress={() => select(slug)}
            testID={slug === selectedCategory ? 'active-category' : `category-${slug}`}
          />
        </FilterRowItem>
      ))}
    </FilterRow>
  );
}
