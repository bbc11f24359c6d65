import { useState } from 'react';
import { useTranslations } from 'use-intl';

import {
  FilterSheet,
  FilterSheetPills,
  FilterSheetSection,
  FilterSheetToggles,
} from '../filters/filter-sheet';
import { FilterPill } from '../filters/FilterPill';
import { PrimaryAction } from '../primary-action';
import { ExampleStack } from './exampleParts';

export default function FilterSheetExample() {
  const t = useTranslations('native.designSystem');
  const common = useTranslations('common');
  const [isShown, setIsShown] = useState(false);
  const [chosenKind, setChosenKind] = useState('all');
  const [isDealsOnly, setIsDealsOnly] = useState(false);
  const kinds = { all: t('filter'), deal: t('filterSelected'), feedback: t('filterDisabled') };
  const hide = () => setIsShown(false);

  function clear() {
    setChosenKind('all');
    setIsDealsOnly(false);
  }

  return (
    <ExampleStack>
      <PrimaryAction label={t('filterSheetOpen')} size="medium" onPress={() => setIsShown(true)} />
      <FilterSheet
        visible={isShown}
        title={t('filterSheetTitle')}
        closeLabel={common('close')}
        clearLabel={t('filterSheetClear')}
        applyLabel={t('filterSheetApply')}
        onClear={clear}
        onApply={hide}
        onClose={hide}
      >
        <FilterSheetSection title={t('filterSheetKindSection')}>
          <FilterSheetPills>
            {Object.entries(kinds).map(([kind, label]) => (
              <FilterPill
                key={kind}
                raised
                label={label}
                state={kind === chosenKind ? 'selected' : 'idle'}
                onPress={() => setChosenKind(kind)}
              />
            ))}
          </FilterSheetPills>
        </FilterSheetSection>
        <FilterSheetSection title={t('filterSheetToggleSection')}>
          <FilterSheetToggles
            items={[
              {
                key: 'deals-only',
                label: t('filterSheetToggleLabel'),
                hint: t('filterSheetToggleHint'),
                value: isDealsOnly,
                onChange: setIsDealsOnly,
              },
            ]}
          />
        </FilterSheetSection>
      </FilterSheet>
    </ExampleStack>
  );
}
