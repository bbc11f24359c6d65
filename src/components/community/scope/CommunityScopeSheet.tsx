/*
 * Offers the scopes a reader can choose for the feed in one tall bottom sheet: all posts, a forum,
 * a category or a store. The outer component handles the sheet's size and hands on the navigation
 * context, while `Choices` builds the options from the current scope. A choice flows back through
 * `onSelect` as a complete scope and closes the sheet. A locked forum takes another path, through
 * `onOpenLocked`, and leaves the scope as it is.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { NavigationContext } from 'expo-router/react-navigation';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { filterColors } from '@/components/design-system/filter-tokens';
import { Check, Grid } from '@/components/design-system/icons';
import { RadioCard } from '@/components/design-system/radio-card';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import type { CommunitySubforum } from '@/lib/community/forums';
import {
  ALL_COMMUNITY_POSTS,
  COMMUNITY_STORES,
  type CommunityScope,
  sameCommunityScope,
} from '@/lib/community/scope';
import type { CommunityCategory } from '@korvanta/constants';

import { useCommunityCategoryPresentation } from '../presentation';
import { ForumTile } from './ForumTile';
import { CategoryMark, CommunityStoreMark } from './scopeMarks';
import { SheetHeading, sheetStyles } from '../sheets/sheetParts';

interface Props {
  visible: boolean;
  scope: CommunityScope;
  categories: readonly CommunityCategory[];
  forums: readonly CommunitySubforum[];
  onSelect: (scope: CommunityScope) => void;
  /**
   * Receives the slug of a forum whose tile was pressed while still locked, in place of
   * `onSelect`.
   */
  onOpenLocked: (slug: string) => void;
  onClose: () => void;
}

/**
 * Space left between the status bar inset and the top of the sheet: in a window 800 high with an
 * inset of 40, the snap point is 800 - 40 - 24 = 736.
 */
const TOP_CLEARANCE = 24;

/**
 * `visible` is split off here because the sheet alone needs it; the remaining props go to
 * `Choices` unchanged.
 */
export function CommunityScopeSheet({ visible, ...props }: Props) {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // The sheet is drawn at the root of the app, and the forums' countdowns follow the focus of this screen.
  const screen = useContext(NavigationContext);
  return (
    <AppBottomSheet
      visible={visible}
      snapPoints={[height - insets.top - TOP_CLEARANCE]}
      onClose={props.onClose}
    >
      <NavigationContext value={screen}>
        <BottomSheetScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[sheetStyles.content, { paddingBottom: insets.bottom + 16 }]}
        >
          <Choices {...props} />
        </BottomSheetScrollView>
      </NavigationContext>
    </AppBottomSheet>
  );
}

function Choices({ scope, categories, forums, onSelect, onOpenLocked, onClose }: Omit<Props, 'visible'>) {
  const t = useTranslations('components.pages.community.forumPicker');
  const presentCategory = useCommunityCategoryPresentation();

  // Builds on the scope without limits, so a new choice replaces the old one and never combines
  // with it. Picking a store while a category is active drops the category, and `pick({})` yields
  // all posts.
  function pick(limit: Partial<CommunityScope>) {
    onSelect({ ...ALL_COMMUNITY_POSTS, ...limit });
    onClose();
  }

  // Closing is asked for before the parent is told to open the locked forum, so the sheet is
  // already on its way out when the parent reacts.
  function openLocked(slug: string) {
    onClose();
    onOpenLocked(slug);
  }

  // The selected marks follow the same priority as the pill: a forum outranks a category, which
  // outranks a store. A scope holding both a category and a store therefore checks the category
  // row and not the store row. All posts goes through `sameCommunityScope`, since `scope` may be a
  // different object with equal content.
  return (
    <>
      <SheetHeading title={t('title')} onClose={onClose} />
      <View accessibilityRole="radiogroup" accessibilityLabel={t('title')}>
        <RadioCard
          layout="row"
          testID="community-scope-all"
          label={t('allPosts')}
          description={t('allPostsDescription')}
          icon={Grid}
          selected={sameCommunityScope(scope, ALL_COMMUNITY_POSTS)}
          onPress={() => pick({})}
        />
      </View>
      {forums.length > 0 && (
        <Section title={t('forumsTitle')} look="tiles">
          {forums.map((forum) => (
            <ForumTile
              key={forum.slug}
              forum={forum}
              selected={scope.subforum === forum.slug}
              onPick={() => pick({ subforum: forum.slug })}
              onOpenLocked={() => openLocked(forum.slug)}
            />
          ))}
        </Section>
      )}
      <Section title={t('categoriesTitle')} look="list">
        {categories.map((category) => (
          <Row
            key={category}
            label={presentCategory(category).label}
            mark={<CategoryMark category={presentCategory(category)} size={34} iconSize={19} radius={11} />}
            selected={!scope.subforum && scope.category === category}
            onPress={() => pick({ category })}
          />
        ))}
      </Section>
      <Section title={t('storesTitle')} look="list">
        {COMMUNITY_STORES.map(({ id, label }) => (
          <Row
            key={id}
            label={label}
            mark={<CommunityStoreMark store={id} size={34} />}
            selected={!scope.subforum && !scope.category && scope.store === id}
            onPress={() => pick({ store: id })}
          />
        ))}
      </Section>
    </>
  );
}

/**
 * `look` doubles as the key into `styles`, so a new look needs a style of the same name. Each
 * section is its own radio group for screen readers, labelled by its title, although the choice is
 * exclusive across all of them.
 */
function Section({ title, look, children }: { title: string; look: 'tiles' | 'list'; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <AppText size="xs" style={sheetStyles.sectionTitle}>
        {title}
      </AppText>
      <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles[look]}>
        {children}
      </View>
    </View>
  );
}

/**
 * The label is given to the pressable itself, so a screen reader announces the row as one radio
 * button. In the style list the selected face comes after the pressed one and wins, so a selected
 * row does not change colour under the finger.
 */
function Row({
  label,
  mark,
  selected,
  onPress,
}: {
  label: string;
  mark: ReactNode;
  selected: boolean;
  onPress: () => void;
}) {
  return (
    <AppPressable
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, selected && styles.selected]}
    >
      {mark}
      <AppText size={15} numberOfLines={2} style={[styles.label, selected && styles.selectedLabel]}>
        {label}
      </AppText>
      {selected && <Check size={20} color={filterColors.primary} />}
    </AppPressable>
  );
}

/**
 * The lines between list rows are not drawn as borders: the list's background shows through the
 * hairline gap between the opaque rows. `overflow: 'hidden'` is what clips the square rows to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  section: { gap: 8, marginTop: 4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  list: {
    gap: StyleSheet.hairlineWidth,
    borderRadius: 22,
    borderWidth: 1,
    borderBottomWidth: 4,
    borderColor: filterColors.idleBorder,
    borderBottomColor: filterColors.idleLip,
    backgroundColor: filterColors.idleBorder,
    overflow: 'hidden',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    paddingHorizontal: 14,
    backgroundColor: filterColors.idleFace,
  },
  pressed: { backgroundColor: filterColors.idleWell },
  selected: { backgroundColor: filterColors.activeFace },
  label: { flex: 1, fontWeight: '600', color: filterColors.strongText },
  selectedLabel: { color: filterColors.activeText },
});
