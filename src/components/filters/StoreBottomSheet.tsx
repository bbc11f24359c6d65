import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import type { StoreFilter } from '@korvanta/utils/deals/storeFilters';

import { ChoiceSheet } from './parts/ChoiceSheet';
import { useFilterChoice } from './useFilterChoice';
import type { FilterSheetProps } from './useFilterSheet';

interface StoreBottomSheetProps extends FilterSheetProps {
  title?: string;
  description?: string;
  /** Called after the choice has been applied. */
  onSelect?: (store: StoreFilter) => void;
}

/** Narrows the screen's list to one store with one tap. */
export function StoreBottomSheet({ title, description, onSelect, ...props }: StoreBottomSheetProps) {
  const t = useTranslations('components.filters.storeFilter');
  const { sheet, selected, choose } = useFilterChoice('store', props, onSelect);

  return (
    <ChoiceSheet sheet={sheet} title={title ?? t('title')}>
      {({ StoreFilterOptions, ManagePreferences }) => (
        <>
          {!!description && (
            <AppText size="sm" style={styles.description}>
              {description}
            </AppText>
          )}
          <StoreFilterOptions selectedOption={selected} onOptionSelect={choose} />
          <ManagePreferences sheet={sheet} />
        </>
      )}
    </ChoiceSheet>
  );
}

const styles = StyleSheet.create({ description: { marginBottom: 14, color: greys.muted } });
