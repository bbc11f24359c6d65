import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { CheckCircleIcon, FlagIcon, Trash2 } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { tints } from '@/components/design-system/tints';
import { useFilters } from '@/hooks/useFilters';
import { useNewPlace } from '@/hooks/useNewPlace';
import { filtersMatchSaved, hasActiveFilters } from '@korvanta/utils/deals/filterComparison';
import type { SavedFilterValues } from '@korvanta/utils/deals/savedFilters';
import { changeForSavedFilters } from '@korvanta/utils/deals/savedFilterScope';

import { NEARLY_FULL } from '../BaseFiltersBottomSheet';
import { BackHeader } from '../parts/BackHeader';
import { sheetColumn } from '../parts/FilterSheetHeader';
import type { SheetState } from '../useFilterSheet';
import { useSavedFilters } from '../useSavedFilters';

export function SavedFiltersSheet({ sheet, isStoreLocked }: { sheet: SheetState; isStoreLocked?: boolean }) {
  const t = useTranslations('components.filters.savedFilters');
  const { bottom } = useSafeAreaInsets();
  const { values, setValues, resetFilters, lockedFilters } = useFilters();
  const { savedFilters, removeSavedFilter } = useSavedFilters();
  useNewPlace(savedFilters.length);

  function apply(saved: SavedFilterValues) {
    const locks = isStoreLocked ? { ...lockedFilters, store: true } : lockedFilters;
    setValues(changeForSavedFilters(saved, values.subcategories, locks));
    sheet.onClose();
  }

  function clear() {
    resetFilters();
    sheet.onClose();
  }

  return (
    <AppBottomSheet {...sheet} snapPoints={NEARLY_FULL}>
      <BackHeader title={t('title')} onBack={sheet.onClose} />
      <BottomSheetScrollView contentContainerStyle={[sheetColumn, styles.list]}>
        {savedFilters.length === 0 && (
          <View style={styles.empty}>
            <FlagIcon size={32} color={greys.faint} />
            <AppText style={styles.emptyTitle}>{t('empty')}</AppText>
            <AppText size="sm" style={styles.emptyHint}>
              {t('emptyHint')}
            </AppText>
          </View>
        )}
        {savedFilters.map(({ name, filters }) => (
          <SavedFilterRow
            key={name}
            name={name}
            isActive={filtersMatchSaved(values, filters)}
            onApply={() => apply(filters)}
            onDelete={() => removeSavedFilter(name)}
          />
        ))}
      </BottomSheetScrollView>
      {hasActiveFilters(values) && (
        <View style={[sheetColumn, styles.footer, { paddingBottom: bottom + 14 }]}>
          <PrimaryAction variant="white" size="compact" label={t('clear')} onPress={clear} />
        </View>
      )}
    </AppBottomSheet>
  );
}

interface SavedFilterRowProps {
  name: string;
  isActive: boolean;
  onApply: () => void;
  onDelete: () => void;
}

function SavedFilterRow({ name, isActive, onApply, onDelete }: SavedFilterRowProps) {
  const t = useTranslations('components.filters.savedFilters');
  return (
    <View style={styles.row}>
      <AppPressable
        accessibilityRole="button"
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={onApply}
        style={styles.set}
      >
        {isActive ? (
          <CheckCircleIcon size={20} color={tints.green} />
        ) : (
          <FlagIcon size={20} color={greys.muted} />
        )}
        <AppText numberOfLines={2} style={[styles.name, isActive && styles.green]}>
          {name}
        </AppText>
        {isActive && (
          <AppText size="xs" style={[styles.badge, styles.green]}>
            {t('active')}
          </AppText>
        )}
      </AppPressable>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('delete', { name })}
        hitSlop={8}
        onPress={onDelete}
        style={styles.delete}
      >
        <Trash2 size={18} color={tints.red} />
      </AppPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 32 },
  empty: { alignItems: 'center', gap: 8, paddingVertical: 56, paddingHorizontal: 24 },
  emptyTitle: { fontWeight: '600', color: greys.ink },
  emptyHint: { textAlign: 'center', color: greys.muted },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: greys.line,
  },
  set: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  name: { flexShrink: 1, fontWeight: '500', textAlign: 'left', color: greys.ink },
  green: { color: tints.green },
  badge: {
    flexShrink: 0,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: 'hidden',
    fontWeight: '600',
    backgroundColor: '#DCFCE7',
  },
  delete: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FEF2F2',
  },
  footer: { paddingTop: 14, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: greys.line },
});
