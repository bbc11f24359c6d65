import { useTranslations } from 'use-intl';

import { FilterPill } from '../filters/FilterPill';
import { Sparkles } from '../icons';
import { ExampleRow } from './exampleParts';

export default function FilterPillExample() {
  const t = useTranslations('native.designSystem');
  return (
    <ExampleRow>
      <FilterPill label={t('filter')} icon={<Sparkles size={14} color="#F97316" />} />
      <FilterPill label={t('filterSelected')} state="selected" />
      <FilterPill label={t('filter')} action="open" />
      <FilterPill label={t('filterSelected')} state="selected" action="open" />
      <FilterPill label={t('filterDisabled')} state="disabled" action="open" />
      <FilterPill label={t('filterSelected')} state="selected" action="clear" />
      <FilterPill label={t('filterSelected')} state="selected" raised />
    </ExampleRow>
  );
}
