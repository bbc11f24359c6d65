import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type PropsWithChildren, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { AppBottomSheet, SIDEWAYS_CONTENT } from '@/components/design-system/sheet/AppBottomSheet';
import { FiltersContext } from '@/hooks/useFilters';

import { FilterSheetHeader, sheetColumn } from './parts/FilterSheetHeader';
import { type FilterSheetProps, useFilterSheet } from './useFilterSheet';

interface BaseFiltersBottomSheetProps extends FilterSheetProps, PropsWithChildren {
  title?: string;
  /** Shows the reset button, provided there is an `onReset`. */
  showReset?: boolean;
  onReset?: () => void;
  /** Called after `onClose`, when the sheet has left the screen. */
  onDismiss?: () => void;
  snapPoints?: string[];
  contentContainerStyle?: StyleProp<ViewStyle>;
}

export const NEARLY_FULL = ['90%'];

/** The frame of a sheet for one filter that takes more than a tap. Its children can use the screen's filters. */
export function BaseFiltersBottomSheet({
  title,
  children,
  showReset = false,
  onReset,
  onDismiss,
  snapPoints = NEARLY_FULL,
  contentContainerStyle,
  ...props
}: BaseFiltersBottomSheetProps) {
  const t = useTranslations('components.filters.filtersBottomSheet');
  const sheet = useFilterSheet(props);
  const filters = useContext(FiltersContext);
  const { bottom } = useSafeAreaInsets();

  function handleClosed() {
    sheet.onClosed?.();
    onDismiss?.();
  }

  return (
    <AppBottomSheet
      {...sheet}
      {...SIDEWAYS_CONTENT}
      onClosed={handleClosed}
      snapPoints={snapPoints}
      keyboardBehavior="extend"
    >
      <FilterSheetHeader title={title || t('title')} onClose={sheet.onClose}>
        {showReset && onReset && <FilterPill label={t('buttons.reset')} height={32} onPress={onReset} />}
      </FilterSheetHeader>
      <BottomSheetScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[sheetColumn, { paddingBottom: bottom + 14 }]}
      >
        <View style={[{ paddingBottom: bottom }, contentContainerStyle]}>
          <FiltersContext value={filters}>{children}</FiltersContext>
        </View>
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}
