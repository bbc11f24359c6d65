import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { FilterOptionCard } from '@/components/design-system/filters/filter-option-card';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { greys } from '@/components/design-system/greys';
import { Check } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import {
  CATEGORY_ACCENT_COLORS,
  CATEGORY_ICON_MAP,
  CATEGORY_IDS,
  CATEGORY_TRANSLATION_KEYS,
} from '@/constants/dealCategories';
import { type DealCategoryId, FAVORITE_STORE_KEYS, type FavoriteStoreKey } from '@korvanta/constants';

import { StoreAvatar } from '../StoreAvatar';
import { useCompactLayout } from '../useCompactLayout';

const CHECKED = {
  faceColor: '#FFF4EB',
  lipColor: '#F1C4A1',
  borderColor: tints.buttonOrange,
  borderWidth: 1.5,
};
const UNCHECKED = { faceColor: '#FFFFFF', lipColor: '#E4E2DE', borderColor: '#EDEBE7', borderWidth: 1 };

interface OptionsProps<Id> {
  selected: readonly Id[];
  onToggle: (id: Id) => void;
}

const useCell = () => (useCompactLayout() ? styles.whole : styles.half);

export function StoreOptions({
  section,
  selected,
  onToggle,
}: OptionsProps<FavoriteStoreKey> & { section: string }) {
  const t = useTranslations('components.tutorialBottomSheet.slides.favoriteStores.stores');
  const cell = useCell();
  return (
    <View style={styles.grid}>
      {FAVORITE_STORE_KEYS.map((store) => (
        <FilterOptionCard
          key={store}
          label={t(store)}
          leading={<StoreAvatar store={store} />}
          selected={selected.includes(store)}
          onPress={() => onToggle(store)}
          style={cell}
          testID={`preference-${section}-${store}`}
        />
      ))}
    </View>
  );
}

export function CategoryOptions({ selected, onToggle }: OptionsProps<DealCategoryId>) {
  const t = useTranslations('components.filters.categories');
  const cell = useCell();
  return (
    <View style={styles.grid}>
      {CATEGORY_IDS.map((category) => {
        const checked = selected.includes(category);
        const name = t(CATEGORY_TRANSLATION_KEYS[category]);
        const Icon = CATEGORY_ICON_MAP[category];
        const accent = CATEGORY_ACCENT_COLORS[category];
        return (
          <GamifiedCTAButton
            key={category}
            {...(checked ? CHECKED : UNCHECKED)}
            accessibilityRole="checkbox"
            accessibilityLabel={name}
            accessibilityState={{ checked }}
            borderRadius={22}
            onPress={() => onToggle(category)}
            contentStyle={styles.tile}
            style={cell}
            testID={`preference-categories-${category}`}
          >
            <View style={styles.top}>
              <View style={[styles.well, { backgroundColor: `${accent}12` }]}>
                <Icon size={24} color={accent} />
              </View>
              <View style={[styles.mark, checked && styles.filledMark]}>
                {checked && <Check size={13} color="#FFFFFF" strokeWidth={3} />}
              </View>
            </View>
            <AppText size="sm" style={styles.name}>
              {name}
            </AppText>
          </GamifiedCTAButton>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { width: '48%', flexGrow: 1 },
  whole: { width: '100%' },
  tile: { gap: 10, padding: 14 },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  well: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    borderWidth: 1.5,
    borderColor: greys.outline,
  },
  filledMark: { borderColor: tints.orange, backgroundColor: tints.orange },
  name: { lineHeight: 18, color: greys.ink, fontWeight: '600' },
});
