import { useRef } from 'react';
import { View } from 'react-native';
import { useTranslations } from 'use-intl';

import { SectionHeader } from '@/components/design-system/SectionHeader';
import { useFavorites } from '@/hooks/useFavorites';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { canFollowCollection } from '@/lib/market-boards/boards';

import { favoriteTarget } from '../shelfRules';

export interface ShelfHeaderProps {
  /** One that begins with "name_brand::" is a brand's shelf. */
  slug: string;
  title: string;
  /** What a brand's shelf follows, where its title does not say. */
  brandSlug?: string;
  headerDensity?: 'tight';
  headerInsets?: { left: number; right: number };
}

export function ShelfHeader({
  slug,
  title,
  brandSlug,
  headerDensity,
  headerInsets,
  onViewAll,
}: ShelfHeaderProps & { onViewAll?: () => void }) {
  const t = useTranslations('components.pages.favorites');
  const home = useTranslations('components.home.collections');
  const market = useSelectedMarket();
  const { isFavorite, toggleFavorite } = useFavorites();
  const isToggling = useRef(false);
  const target = favoriteTarget(slug, title, brandSlug);
  const selected = isFavorite(target.type, target.slug);

  async function toggle() {
    if (isToggling.current) return;
    isToggling.current = true;
    // The provider has put the change back and said so.
    await toggleFavorite(target).catch(() => {});
    isToggling.current = false;
  }

  const invitation = target.type === 'brand' ? 'favoriteThisBrand' : 'favoriteThisCollection';
  const favorite = {
    selected,
    onPress: () => void toggle(),
    accessibilityLabel: t(selected ? 'unfollow' : invitation),
  };
  return (
    <View style={{ marginLeft: headerInsets?.left, marginRight: headerInsets?.right }}>
      <SectionHeader
        title={title}
        density={headerDensity}
        favorite={canFollowCollection(market, target.type, target.slug) ? favorite : undefined}
        viewAll={
          onViewAll && {
            onPress: onViewAll,
            accessibilityLabel: `${home('buttons.viewCollection')} ${title}`,
          }
        }
        testID={`${slug}-section-header`}
      />
    </View>
  );
}
