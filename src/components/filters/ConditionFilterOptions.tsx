import { useTranslations } from 'use-intl';

import { RefreshCw, Sparkles } from '@/components/design-system/firstIcons';
import { CONDITION_FILTER_OPTIONS, type ConditionFilter } from '@korvanta/utils/deals/storeFilters';

import { ChoiceGrid, type ChoiceProps } from './parts/ChoiceGrid';

const ICONS = { new: Sparkles, renewed: RefreshCw };

export function ConditionFilterOptions(props: ChoiceProps<ConditionFilter>) {
  const t = useTranslations('components.filters.conditionFilter');
  const options = CONDITION_FILTER_OPTIONS.map((value) => ({
    value,
    icon: ICONS[value],
    label: t(`values.${value}`),
  }));
  return <ChoiceGrid {...props} layout="choice" label={t('title')} options={options} />;
}
