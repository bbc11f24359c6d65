import { useTranslations } from 'use-intl';

import {
  ArrowDownWideNarrow,
  ArrowUpWideNarrow,
  ClockIcon,
  HeartIcon,
  PercentIcon,
  Sparkles,
  TrendingUp,
} from '@/components/design-system/icons';
import { useIsAdmin } from '@/stores/user-profile-store';

import { ChoiceGrid, type ChoiceProps } from './parts/ChoiceGrid';

const FOR_EVERYONE = [
  { value: 'recommended', icon: Sparkles },
  { value: 'newest', icon: ClockIcon },
  { value: 'discount', icon: PercentIcon },
  { value: 'priceAscending', icon: ArrowUpWideNarrow },
  { value: 'priceDescending', icon: ArrowDownWideNarrow },
] as const;

const FOR_ADMINS = [
  { value: 'lgbm', icon: TrendingUp },
  { value: 'lgbm_b', icon: TrendingUp },
  { value: 'personalized_zazuravor_q', icon: TrendingUp },
  { value: 'mostLiked', icon: HeartIcon },
] as const;

export function SortingOptions(props: ChoiceProps<string>) {
  const t = useTranslations('components.filters.sortingOptions');
  const sorts = useIsAdmin() ? [...FOR_EVERYONE, ...FOR_ADMINS] : FOR_EVERYONE;
  const options = sorts.map((sort) => ({ ...sort, label: t(`options.${sort.value}`) }));
  return <ChoiceGrid {...props} label={t('label')} options={options} />;
}
