import { useTranslations } from 'use-intl';

import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { RulerIcon } from '@/components/design-system/firstIcons';

import { PILL_ICON } from './SwitchPills';

/** Sizes that take more characters than this are counted instead. */
const LONGEST_LIST = 16;

export function SizePill({ sizes, onPress }: { sizes: readonly string[]; onPress: () => void }) {
  const t = useTranslations('components.filters.sizeFilter');
  const list = sizes.join(', ');
  const chosen =
    list.length > LONGEST_LIST ? t('selectedCount', { count: sizes.length }) : `${t('label')}: ${list}`;
  return (
    <FilterPill
      label={list ? chosen : t('label')}
      icon={<RulerIcon {...PILL_ICON} />}
      state={list ? 'selected' : 'idle'}
      action="open"
      onPress={onPress}
      testID="size-filter-button"
    />
  );
}
