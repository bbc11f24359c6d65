import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useFilters } from '@/hooks/useFilters';

import { sheetColumn } from '../parts/FilterSheetHeader';
import { SizeFilterOptions } from '../SizeFilterOptions';
import type { SheetState } from '../useFilterSheet';

export function SizeSheet({ sheet }: { sheet: SheetState }) {
  const { values, setValues } = useFilters();

  function apply(preferredSizes: string[]) {
    setValues({ preferredSizes });
    sheet.onClose();
  }

  return (
    <AppBottomSheet {...sheet}>
      <PendingSizes initialSizes={values.preferredSizes} onApply={apply} />
    </AppBottomSheet>
  );
}

function PendingSizes({
  initialSizes,
  onApply,
}: {
  initialSizes: string[];
  onApply: (sizes: string[]) => void;
}) {
  const t = useTranslations('components.filters');
  const { bottom } = useSafeAreaInsets();
  const [sizes, setSizes] = useState(initialSizes);
  return (
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      <SizeFilterOptions value={sizes} onChange={setSizes} />
      <PrimaryAction size="compact" label={t('apply')} onPress={() => onApply(sizes)} />
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  content: { ...sheetColumn, paddingTop: 8, paddingHorizontal: 20, gap: 24 },
});
