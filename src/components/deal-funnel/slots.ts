import type { ComponentType } from 'react';

/* Where other features take their place on the deal page. An empty place is absent. */

export interface BrandActionsProps {
  visible: boolean;
  onClose: () => void;
  brandName: string;
  brandSlug: string;
  onFilter: () => void;
}

/** Following and filtering a brand. Without it the brand's page has no button for its options. */
export const BrandActionsSheet: ComponentType<BrandActionsProps> | undefined = undefined;
