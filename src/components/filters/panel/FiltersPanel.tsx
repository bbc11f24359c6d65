import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { filterColors } from '@/components/design-system/filter-tokens';
import { greys } from '@/components/design-system/greys';
import { AppBottomSheet, SIDEWAYS_CONTENT } from '@/components/design-system/sheet/AppBottomSheet';
import { clearOfFooter } from '@/components/design-system/sheet/clearOfFooter';
import { type Filters, useFilters } from '@/hooks/useFilters';
import { useStableHandler } from '@/hooks/useStableHandler';
import { hasPanelFilters } from '@korvanta/utils/deals/filterComparison';

import { NEARLY_FULL } from '../BaseFiltersBottomSheet';
import { BackHeader } from '../parts/BackHeader';
import { sheetColumn } from '../parts/FilterSheetHeader';
import { useFilterEvents } from '../useFilterEvents';
import type { SheetState } from '../useFilterSheet';
import { FiltersContent, type FiltersPanelOptions } from './FiltersContent';
import { createPanelActions, type PanelActions } from './panelActions';
import { PanelFooter } from './PanelFooter';
import { useFieldAboveKeyboard } from './useFieldAboveKeyboard';

/** The same functions for as long as the panel exists. */
function usePanelActions({ values, setValues }: Filters): PanelActions {
  const events = useFilterEvents();
  const getValues = useStableHandler(() => values);
  const reportChange = useStableHandler(events.reportChange);
  const reportSort = useStableHandler((previous: string, chosen: string) =>
    events.reportChoice('sort', previous, chosen),
  );
  const [actions] = useState(() => createPanelActions({ getValues, setValues, reportChange, reportSort }));
  return actions;
}

export function FiltersPanel({ sheet, ...options }: FiltersPanelOptions & { sheet: SheetState }) {
  const filters = useFilters();
  const actions = usePanelActions(filters);
  return (
    <AppBottomSheet {...sheet} {...SIDEWAYS_CONTENT} snapPoints={NEARLY_FULL}>
      <OpenPanel {...options} filters={filters} actions={actions} onClose={sheet.onClose} />
    </AppBottomSheet>
  );
}

interface OpenPanelProps extends FiltersPanelOptions {
  filters: Filters;
  actions: PanelActions;
  onClose: () => void;
}

function OpenPanel({
  filters: { values, lockedFilters, resetChanges, resetFilters },
  onClose,
  ...content
}: OpenPanelProps) {
  const t = useTranslations('components.filters.filtersBottomSheet');
  const [footerHeight, setFooterHeight] = useState(0);
  const { scroller, onScroll, onInputFocus } = useFieldAboveKeyboard(footerHeight);
  const canSave = hasPanelFilters(values, {
    includeSorting: content.includeSorting,
    isBrandLocked: lockedFilters?.brandName,
  });

  return (
    <View style={styles.panel}>
      <BackHeader title={t('title')} onBack={onClose}>
        <AppPressable accessibilityRole="button" disabled={!resetChanges} hitSlop={8} onPress={resetFilters}>
          <AppText size="sm" style={[styles.clear, !resetChanges && styles.greyed]}>
            {t('clearAll')}
          </AppText>
        </AppPressable>
      </BackHeader>
      <BottomSheetScrollView
        ref={scroller}
        onScroll={onScroll}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={clearOfFooter(footerHeight)}
        contentContainerStyle={[sheetColumn, { paddingBottom: footerHeight + 16 }]}
        testID="filters-panel"
      >
        <FiltersContent {...content} values={values} locks={lockedFilters} onInputFocus={onInputFocus} />
      </BottomSheetScrollView>
      <PanelFooter values={values} canSave={canSave} onApply={onClose} onHeightChange={setFooterHeight} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The sheet reaches on below the screen; this ends with it, and holds the footer.
  panel: { flex: 1 },
  clear: { paddingVertical: 6, fontWeight: '600', color: filterColors.activeText },
  greyed: { color: greys.faint },
});
