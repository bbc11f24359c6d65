import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, Info } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { useLiveNews } from '@/components/design-system/useLiveNews';
import {
  CATEGORY_ACCENT_COLORS,
  CATEGORY_ICON_MAP,
  CATEGORY_TRANSLATION_KEYS,
} from '@/constants/dealCategories';
import type { DealCategoryId } from '@korvanta/constants';

import { StoreAvatar } from '../StoreAvatar';
import { overviewLayout as layout } from './overviewLayout';
import type { PreferencesDraft, PreferencesMessage, Section } from './usePreferencesEditor';

const PREVIEWED = 4;

interface PreferencesOverviewProps {
  answers: PreferencesDraft;
  message?: PreferencesMessage;
  onOpen: (section: Section) => void;
}

export function PreferencesOverview({ answers, message, onOpen }: PreferencesOverviewProps) {
  const t = useTranslations('components.dealPreferences');
  const storeName = useTranslations('components.tutorialBottomSheet.slides.favoriteStores.stores');
  const categoryName = useTranslations('components.filters.categories');
  const { bottom } = useSafeAreaInsets();
  const { stores, categories, blockedStores } = answers;
  const blockedNames = blockedStores.map((store) => storeName(store));
  // What could not be saved is told by the open section.
  useLiveNews(!!message && message !== 'saveError' && t(message));

  return (
    <ScrollView contentContainerStyle={[layout.content, { paddingBottom: bottom + 24 }]}>
      <PreferenceSummary
        section="stores"
        names={stores.map((store) => storeName(store))}
        empty={t('storesEmpty')}
        onOpen={onOpen}
      >
        {stores.slice(0, PREVIEWED).map((store) => (
          <View key={store} style={layout.store}>
            <StoreAvatar store={store} />
            <AppText size="xs" numberOfLines={2} style={styles.storeName}>
              {storeName(store)}
            </AppText>
          </View>
        ))}
        <More of={stores} />
      </PreferenceSummary>
      <PreferenceSummary
        section="categories"
        names={categories.map((category) => categoryName(CATEGORY_TRANSLATION_KEYS[category]))}
        empty={t('categoriesEmpty')}
        note={t('rankingPending')}
        onOpen={onOpen}
      >
        {categories.slice(0, PREVIEWED).map((category) => (
          <CategoryChip key={category} category={category} />
        ))}
        <More of={categories} />
      </PreferenceSummary>
      <PreferenceSummary
        section="blockedStores"
        names={blockedNames}
        empty={t('blockedEmpty')}
        note={t('blockedSummary')}
        onOpen={onOpen}
      >
        {blockedStores.slice(0, PREVIEWED).map((store) => (
          <StoreAvatar key={store} store={store} small />
        ))}
        <AppText size="sm" style={styles.blockedNames}>
          {blockedNames.join(', ')}
        </AppText>
      </PreferenceSummary>
      {/* Always there, so that a screen reader notices the line when it comes. */}
      <View accessibilityLiveRegion="polite">
        {message && (
          <AppText size="sm" style={[styles.status, message === 'saveError' && styles.failure]}>
            {t(message)}
          </AppText>
        )}
      </View>
    </ScrollView>
  );
}

interface PreferenceSummaryProps extends PropsWithChildren {
  section: Section;
  /** What has been chosen, as a screen reader speaks it. */
  names: string[];
  /** Stands in place of the preview where nothing has been chosen. */
  empty: string;
  note?: string;
  onOpen: (section: Section) => void;
}

function PreferenceSummary({ section, names, empty, note, onOpen, children }: PreferenceSummaryProps) {
  const t = useTranslations('components.dealPreferences');
  const opener = {
    accessibilityRole: 'button',
    accessibilityLabel: t('edit', { section: t(section) }),
    onPress: () => onOpen(section),
  } as const;

  return (
    <View style={[layout.group, section !== 'stores' && layout.belowRule]}>
      <View style={layout.heading}>
        <AppText size="lg" accessibilityRole="header" style={styles.title}>
          {t(section)}
        </AppText>
        <Pressable {...opener} style={styles.edit} testID={`preferences-section-${section}`}>
          <AppText size="sm" style={styles.editLabel}>
            {t('editAction')}
          </AppText>
          <ChevronRight size={16} color={tints.deepOrange} />
        </Pressable>
      </View>
      <AppPressable {...opener} accessibilityHint={names.join(', ') || empty} style={layout.row}>
        {names.length > 0 ? (
          children
        ) : (
          <AppText size="sm" style={styles.quiet}>
            {empty}
          </AppText>
        )}
      </AppPressable>
      {note && (
        <View style={styles.note}>
          <Info size={16} color={greys.muted} />
          <AppText size="xs" style={styles.noteText}>
            {note}
          </AppText>
        </View>
      )}
    </View>
  );
}

function CategoryChip({ category }: { category: DealCategoryId }) {
  const t = useTranslations('components.filters.categories');
  const Icon = CATEGORY_ICON_MAP[category];
  return (
    <View style={styles.chip}>
      <Icon size={18} color={CATEGORY_ACCENT_COLORS[category]} />
      <AppText size={13} style={styles.chipLabel}>
        {t(CATEGORY_TRANSLATION_KEYS[category])}
      </AppText>
    </View>
  );
}

function More({ of }: { of: readonly string[] }) {
  const t = useTranslations('components.dealPreferences');
  if (of.length <= PREVIEWED) return null;
  return (
    <AppText size={13} style={styles.quiet}>
      {t('more', { count: of.length - PREVIEWED })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1, color: greys.title, fontWeight: '700' },
  edit: { flexDirection: 'row', alignItems: 'center', gap: 2, minHeight: 44 },
  editLabel: { color: tints.deepOrange, fontWeight: '600' },
  storeName: { color: greys.label, textAlign: 'center' },
  blockedNames: { width: '100%', lineHeight: 20, color: greys.label },
  quiet: { color: greys.muted },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    minHeight: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: greys.fill,
  },
  chipLabel: { flexShrink: 1, color: greys.ink, fontWeight: '500' },
  note: { flexDirection: 'row', gap: 8 },
  noteText: { flex: 1, lineHeight: 17, color: greys.muted },
  status: { padding: 14, borderRadius: 14, lineHeight: 20, color: greys.label, backgroundColor: greys.fill },
  failure: { color: tints.deepRed, backgroundColor: '#FEF2F2' },
});
