import { useFilters } from '@/hooks/useFilters';

import { SubcategoryChoices, type SubcategoryChoicesProps } from './SubcategoryChoices';

type Props = Omit<SubcategoryChoicesProps, 'onSubcategoryChange'> &
  Partial<Pick<SubcategoryChoicesProps, 'onSubcategoryChange'>>;

/** The choice of a subcategory, written into the screen's filters. */
export function SubcategoryFilter({ onSubcategoryChange, ...props }: Props) {
  const { setValues } = useFilters();

  function choose(activeSubcategories: string[]) {
    setValues({ activeSubcategories });
    onSubcategoryChange?.(activeSubcategories);
  }

  return <SubcategoryChoices {...props} onSubcategoryChange={choose} />;
}
