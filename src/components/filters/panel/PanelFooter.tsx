import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale, useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { CheckIcon, FlagIcon, XIcon } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import type { FilterState } from '@korvanta/utils/deals/filterState';
import { buildSavedFilterName } from '@korvanta/utils/deals/savedFilterName';
import { pickSavedFilters } from '@korvanta/utils/deals/savedFilters';

import { sheetColumn } from '../parts/FilterSheetHeader';
import { useSavedFilters } from '../useSavedFilters';

const FADE_COLORS = ['rgba(255, 255, 255, 0)', '#FFFFFF', '#FFFFFF'];
const FADE_STOPS = [0, 0.3, 1];
const FIELD_HEIGHT = 48;

interface PanelFooterProps {
  values: FilterState;
  canSave: boolean;
  onApply: () => void;
  onHeightChange: (height: number) => void;
}

/** "Save" and "Apply Filters"; after the former, a field for the set's name. */
export function PanelFooter({ values, canSave, onApply, onHeightChange }: PanelFooterProps) {
  const t = useTranslations('components.filters.savedFilters');
  const common = useTranslations('common');
  const locale = useLocale();
  const { currency } = useMarketplaceCapabilities();
  const { bottom } = useSafeAreaInsets();
  const { addSavedFilter } = useSavedFilters();
  /** There is one only while it is being typed. */
  const [name, setName] = useState<string>();

  function save() {
    if (!name?.trim()) return;
    addSavedFilter({ name: name.trim(), filters: pickSavedFilters(values) });
    setName(undefined);
  }

  return (
    <View
      onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
      style={[styles.footer, { paddingBottom: bottom + 14 }]}
    >
      <LinearGradient colors={FADE_COLORS} locations={FADE_STOPS} style={styles.fade} />
      <View style={[sheetColumn, styles.row]}>
        {name === undefined ? (
          <FilterFooterActions
            canSave={canSave}
            onSave={() => setName(buildSavedFilterName(values, t('defaultName'), currency, locale))}
            onApply={onApply}
          />
        ) : (
          <>
            <SheetTextInput
              autoFocus
              selectTextOnFocus
              returnKeyType="done"
              submitBehavior="submit"
              placeholder={t('namePlaceholder')}
              placeholderTextColor={greys.faint}
              accessibilityLabel={t('namePlaceholder')}
              value={name}
              onChangeText={setName}
              onSubmitEditing={save}
              style={styles.field}
            />
            <IconAction raised tone="dark" size={44} accessibilityLabel={t('save')} onPress={save}>
              <CheckIcon size={20} color="#FFFFFF" />
            </IconAction>
            <IconAction
              raised
              size={44}
              accessibilityLabel={common('cancel')}
              onPress={() => setName(undefined)}
            >
              <XIcon size={20} color={greys.label} />
            </IconAction>
          </>
        )}
      </View>
    </View>
  );
}

function FilterFooterActions({
  canSave,
  onSave,
  onApply,
}: Pick<PanelFooterProps, 'canSave' | 'onApply'> & { onSave: () => void }) {
  const t = useTranslations('components.filters');
  return (
    <>
      <PrimaryAction
        variant="white"
        size="small"
        label={t('savedFilters.save')}
        leadingIcon={<FlagIcon size={18} color={greys.ink} />}
        disabled={!canSave}
        onPress={onSave}
      />
      <View style={styles.rest}>
        <PrimaryAction
          variant="orange"
          size="small"
          label={t('filtersBottomSheet.applyFilters')}
          onPress={onApply}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 28, pointerEvents: 'box-none' },
  fade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  rest: { flex: 1 },
  field: {
    flex: 1,
    minWidth: 0,
    height: FIELD_HEIGHT,
    paddingHorizontal: 16,
    borderRadius: FIELD_HEIGHT / 2,
    borderWidth: 1,
    borderColor: greys.outline,
    fontSize: 16,
    color: greys.ink,
    backgroundColor: '#FFFFFF',
  },
});
