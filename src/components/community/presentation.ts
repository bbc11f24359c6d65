import BulbGlyph from '@hugeicons/core-free-icons/BulbIcon';
import ShoppingBag01Glyph from '@hugeicons/core-free-icons/ShoppingBag01Icon';
import type { LucideIcon } from 'lucide-react-native';
import CircleEllipsis from 'lucide-react-native/icons/circle-ellipsis';
import { useEffect, useState } from 'react';
import { useTranslations } from 'use-intl';

import { tints } from '@/components/design-system/tints';
import {
  CATEGORY_ACCENT_COLORS,
  CATEGORY_ICON_MAP,
  CATEGORY_TRANSLATION_KEYS,
} from '@/constants/dealCategories';
import { api } from '@korvanta/api';
import { COMMUNITY_CATEGORIES, type CommunityCategory } from '@korvanta/constants';

import { COMMUNITY_BODY } from './palette';

const KINDS = {
  deal: { icon: ShoppingBag01Glyph, surface: tints.peach, ink: tints.deepOrange },
  feedback: { icon: BulbGlyph, surface: '#F1EBFF', ink: '#6D28D9' },
};

/** Whatever is not feedback is shown as a deal. The icon is for the kit's `Glyph`. */
export function useCommunityKindPresentation() {
  const t = useTranslations('components.pages.community.kinds');
  return (kind: string | null | undefined) => {
    const known = kind === 'feedback' ? kind : 'deal';
    return { ...KINDS[known], label: t(known) };
  };
}

export interface CategoryPresentation {
  label: string;
  accentColor: string;
  surfaceColor: string;
  Icon: LucideIcon;
}

export function useCommunityCategoryPresentation(): (category: CommunityCategory) => CategoryPresentation {
  const t = useTranslations('components.pages.community.categories');
  const tDeals = useTranslations('components.filters.categories');
  return (category) => {
    if (category === 'other') {
      return {
        label: t('other'),
        accentColor: COMMUNITY_BODY,
        surfaceColor: 'rgba(17, 24, 39, 0.1)',
        Icon: CircleEllipsis,
      };
    }
    const accentColor = CATEGORY_ACCENT_COLORS[category];
    return {
      label: tDeals(CATEGORY_TRANSLATION_KEYS[category]),
      accentColor,
      surfaceColor: `${accentColor}1A`,
      Icon: CATEGORY_ICON_MAP[category],
    };
  };
}

/** In the backend's order once it has answered; until then, and without it, in our own. */
export function useCommunityCategories(): readonly CommunityCategory[] {
  const [categories, setCategories] = useState<readonly CommunityCategory[]>(COMMUNITY_CATEGORIES);
  useEffect(() => {
    api.community.listCategories().then(
      (answer) => setCategories(answer.categories),
      () => {},
    );
  }, []);
  return categories;
}
