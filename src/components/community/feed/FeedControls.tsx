import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ArrowUpDownIcon, ChevronDown } from '@/components/design-system/icons';
import type { CommunityScope, CommunitySort } from '@/lib/community/scope';
import type { CommunityCategory } from '@korvanta/constants';

import { CommunityScopeSelector } from '../scope/CommunityScopeSelector';
import { CommunityScopeSheet } from '../scope/CommunityScopeSheet';
import { useCommunitySubforums } from '../useCommunitySubforums';
import { CommunitySortSheet } from './CommunitySortSheet';

interface Props {
  scope: CommunityScope;
  sort: CommunitySort;
  categories: readonly CommunityCategory[];
  offersForums: boolean;
  onChangeScope: (scope: CommunityScope) => void;
  onChangeSort: (sort: CommunitySort) => void;
  onOpenForum: (slug: string) => void;
}

/** Scope and sort, each with its sheet. */
export function FeedControls({
  scope,
  sort,
  categories,
  offersForums,
  onChangeScope,
  onChangeSort,
  onOpenForum,
}: Props) {
  const t = useTranslations('components.pages.community.sort');
  const { forums, find } = useCommunitySubforums();
  const [sheet, setSheet] = useState<'scope' | 'sort' | null>(null);

  function open(wanted: 'scope' | 'sort') {
    Keyboard.dismiss();
    setSheet(wanted);
  }

  return (
    <View testID="community-filter-bar" style={styles.row}>
      <CommunityScopeSelector scope={scope} forum={find(scope.subforum)} onPress={() => open('scope')} />
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('pill', { sort: t(sort) })}
        testID="community-sort-button"
        hitSlop={8}
        onPress={() => open('sort')}
        style={({ pressed }) => [styles.sort, pressed && styles.pressed]}
      >
        <ArrowUpDownIcon size={15} color={greys.label} />
        <AppText size="sm" style={styles.sortName}>
          {t(sort)}
        </AppText>
        <ChevronDown size={16} color={greys.muted} />
      </AppPressable>
      <CommunityScopeSheet
        visible={sheet === 'scope'}
        scope={scope}
        categories={categories}
        forums={(offersForums && forums) || []}
        onSelect={onChangeScope}
        onOpenLocked={onOpenForum}
        onClose={() => setSheet(null)}
      />
      <CommunitySortSheet
        visible={sheet === 'sort'}
        sort={sort}
        onSelectSort={onChangeSort}
        onClose={() => setSheet(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 4,
  },
  sort: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32 },
  pressed: { opacity: 0.6 },
  sortName: { fontWeight: '600', color: greys.label },
});
