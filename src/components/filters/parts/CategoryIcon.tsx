import { greys } from '@/components/design-system/greys';
import { CATEGORY_ICON_MAP } from '@/constants/dealCategories';
import type { DealCategoryId } from '@korvanta/constants/dealCategories';

export function CategoryIcon({ id, size }: { id: DealCategoryId; size: number }) {
  const Icon = CATEGORY_ICON_MAP[id];
  return <Icon size={size} color={greys.label} />;
}
