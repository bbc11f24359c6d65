/*
 * Lets the author choose one category, from a sideways scrolling row or from a grid of them all.
 * The chosen value lives with the caller: a press goes out through onPick and comes back as
 * chosen, while only the switch between row and grid is kept here. Both layouts draw the same
 * cards, followed by one more card that switches the layout. When the grid opens, the section's
 * view is handed to the caller so that it can be scrolled to.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { CommunityCategory } from '@korvanta/constants';

import { Entrance } from '../marks/Entrance';
import { COMMUNITY_CARD, COMMUNITY_INK } from '../palette';
import { type CategoryPresentation, useCommunityCategoryPresentation } from '../presentation';
import { CategoryMark } from '../scope/scopeMarks';
import { sheetStyles } from '../sheets/sheetParts';

/**
 * Counts categories only. The toggle card comes on top, so the row shows up to six cards.
 */
const ROW_LENGTH = 5;

interface Props {
  categories: readonly CommunityCategory[];
  chosen: CommunityCategory;
  onPick: (category: CommunityCategory) => void;
  /** All categories are shown, and need more room than the row had. */
  onOpened: (section: View | null) => void;
}

/**
 * The first five categories without 'other' make the row. A chosen one that is not among them goes
 * to the front and the fifth gives way: with a, b, c, d, e, f and f chosen, the row is f, a, b, c,
 * d. 'other' gets into the row this way too, but only while it is chosen.
 */
function rowOf(categories: Props['categories'], chosen: CommunityCategory): CommunityCategory[] {
  const first: CommunityCategory[] = categories
    .filter((category) => category !== 'other')
    .slice(0, ROW_LENGTH);
  return first.includes(chosen) ? first : [chosen, ...first.slice(0, ROW_LENGTH - 1)];
}

/** A short row that always holds the chosen category, or all of them as a grid. */
export function CategoryPicker({ categories, chosen, onPick, onOpened }: Props) {
  const t = useTranslations('components.pages.community.composer');
  const tToggle = useTranslations('components.filters.categories.toggles');
  const present = useCommunityCategoryPresentation();
  const [isGrid, setIsGrid] = useState(false);
  const section = useRef<View>(null);
  const cell = isGrid ? styles.gridCell : styles.rowCell;

  // isGrid still has its value from before the press here, so onOpened runs on opening and not on
  // closing. The grid is not rendered yet at that moment, so the receiver has to wait before it
  // measures the section.
  function toggleGrid() {
    setIsGrid(!isGrid);
    if (!isGrid) onOpened(section.current);
  }

  const cards = (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={t('categorySectionTitle')}
      style={[styles.cards, isGrid && styles.grid]}
    >
      {(isGrid ? categories : rowOf(categories, chosen)).map((category) => (
        <View key={category} style={cell}>
          <CategoryCard
            presentation={present(category)}
            selected={category === chosen}
            testID={`community-composer-category-${category}`}
            onPress={() => onPick(category)}
          />
        </View>
      ))}
      <View style={cell}>
        <CategoryCard
          presentation={{
            ...present('other'),
            label: tToggle(isGrid ? 'showLess' : 'viewAll'),
            surfaceColor: 'rgba(17, 24, 39, 0.08)',
          }}
          expanded={isGrid}
          testID="community-composer-category-toggle"
          onPress={toggleGrid}
        />
      </View>
    </View>
  );

  // collapsable={false} keeps this view in the native tree on Android, where a view used only for
  // layout may be flattened away, leaving the ref nothing to measure.
  return (
    <View ref={section} collapsable={false} style={styles.section}>
      <AppText size="xs" style={sheetStyles.sectionTitle}>
        {t('categorySectionTitle')}
      </AppText>
      {isGrid ? (
        <Entrance>{cards}</Entrance>
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.scroller}
          contentContainerStyle={styles.row}
        >
          {cards}
        </ScrollView>
      )}
    </View>
  );
}

interface CardProps {
  presentation: CategoryPresentation;
  selected?: boolean;
  /** Makes it the button that opens and closes the grid. */
  expanded?: boolean;
  testID: string;
  onPress: () => void;
}

function CategoryCard({ presentation, selected = false, expanded, testID, onPress }: CardProps) {
  // Compared with undefined and not tested for truth, because false is a toggle as well: one whose
  // grid is closed.
  const isToggle = expanded !== undefined;
  return (
    <AppPressable
      accessibilityRole={isToggle ? 'button' : 'radio'}
      accessibilityState={isToggle ? { expanded } : { checked: selected }}
      accessibilityLabel={presentation.label}
      testID={testID}
      onPress={onPress}
      style={[styles.card, selected && styles.selected]}
    >
      <LinearGradient
        colors={[presentation.surfaceColor, 'rgba(255,255,255,0.7)']}
        style={StyleSheet.absoluteFill}
      />
      {selected && <View style={styles.veil} />}
      <CategoryMark category={{ ...presentation, surfaceColor: COMMUNITY_CARD }} size={44} iconSize={24} />
      <AppText size="xs" numberOfLines={3} style={styles.label}>
        {presentation.label}
      </AppText>
    </AppPressable>
  );
}

/**
 * The offsets cancel out. The row's scroller reaches 16 beyond the section on both sides, and 12
 * of content padding plus 4 of cell padding bring the first card back in line with the title. In
 * the grid, -4 undoes the outer cells' padding. Three cells of 33.33% stay just under the full
 * width, so three fit on a line.
 */
const styles = StyleSheet.create({
  section: { gap: 4 },
  scroller: { marginHorizontal: -16 },
  row: { paddingHorizontal: 12 },
  cards: { flexDirection: 'row' },
  grid: { flexWrap: 'wrap', marginHorizontal: -4 },
  rowCell: { width: 112, padding: 4 },
  gridCell: { width: '33.33%', padding: 4 },
  card: {
    height: 112,
    alignItems: 'center',
    gap: 6,
    paddingTop: 12,
    paddingHorizontal: 1,
    borderRadius: 18,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.9)',
    overflow: 'hidden',
  },
  selected: { borderColor: 'rgba(17,24,39,0.16)' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(17,24,39,0.1)' },
  label: {
    lineHeight: 15,
    // On a small phone the longest German name just fits.
    letterSpacing: -0.3,
    fontWeight: '600',
    textAlign: 'center',
    color: COMMUNITY_INK,
  },
});
