import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { filterColors } from '@/components/design-system/filter-tokens';
import { FilterOptionCard } from '@/components/design-system/filters/filter-option-card';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronDownIcon, ChevronUpIcon } from '@/components/design-system/icons';
import {
  CATEGORY_ACCENT_COLORS,
  CATEGORY_ICON_MAP,
  CATEGORY_IDS,
  CATEGORY_TRANSLATION_KEYS,
  CATEGORY_VALUE_MAP,
} from '@/constants/dealCategories';
import { AMAZON_TO_UI_CATEGORY_MAP, type DealCategoryId } from '@korvanta/constants/dealCategories';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { Section } from '../parts/Section';
import { FoldActions, FOLDED_COUNT, Unfolding } from '../parts/Unfolding';

interface CategoriesProps {
  /** A retailer's name for a category marks ours that covers it. */
  selectedCategories: readonly string[];
  onCategoryToggle: (category: string) => void;
  disabled?: boolean;
}

export function Categories({ selectedCategories, onCategoryToggle, disabled }: CategoriesProps) {
  const t = useTranslations('components.filters.categories');
  const [isOpen, setIsOpen] = useState(true);
  const [showsAll, setShowsAll] = useState(false);
  const selected = selectedCategories.flatMap((name) => [name, ownEntry(AMAZON_TO_UI_CATEGORY_MAP, name)]);
  const Chevron = isOpen ? ChevronUpIcon : ChevronDownIcon;

  return (
    <Section
      title={t('title')}
      aside={
        <IconAction
          size={32}
          accessibilityLabel={t(isOpen ? 'collapseA11y' : 'expandA11y')}
          accessibilityState={{ expanded: isOpen }}
          onPress={() => setIsOpen(!isOpen)}
        >
          <Chevron size={18} color={greys.label} />
        </IconAction>
      }
    >
      {isOpen && (
        <>
          <View style={styles.grid}>
            {(showsAll ? CATEGORY_IDS : CATEGORY_IDS.slice(0, FOLDED_COUNT)).map((id, index) => (
              <Unfolding key={id} index={index} style={styles.cell}>
                <CategoryCard
                  id={id}
                  selected={selected.includes(CATEGORY_VALUE_MAP[id])}
                  disabled={disabled}
                  onToggle={onCategoryToggle}
                />
              </Unfolding>
            ))}
          </View>
          <FoldActions>
            <FilterPill
              raised
              label={t(showsAll ? 'toggles.showLess' : 'toggles.viewAll')}
              expanded={showsAll}
              action={showsAll ? 'toggle' : 'open'}
              onPress={() => setShowsAll(!showsAll)}
              testID="categories-view-all"
            />
          </FoldActions>
        </>
      )}
    </Section>
  );
}

interface CategoryCardProps {
  id: DealCategoryId;
  selected: boolean;
  disabled?: boolean;
  onToggle: (category: string) => void;
}

const CategoryCard = memo(function CategoryCard({ id, selected, disabled, onToggle }: CategoryCardProps) {
  const t = useTranslations('components.filters.categories');
  const Icon = CATEGORY_ICON_MAP[id];
  return (
    <FilterOptionCard
      label={t(CATEGORY_TRANSLATION_KEYS[id])}
      selected={selected}
      disabled={disabled}
      onPress={() => onToggle(CATEGORY_VALUE_MAP[id])}
      leading={
        <View style={[styles.well, selected && styles.selectedWell]}>
          <Icon size={22} color={selected ? CATEGORY_ACCENT_COLORS[id] : '#687076'} />
        </View>
      }
    />
  );
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -5 },
  cell: { width: '50%', padding: 5 },
  well: {
    width: 40,
    height: 40,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: filterColors.idleWell,
  },
  selectedWell: { backgroundColor: '#FFFFFF' },
});
