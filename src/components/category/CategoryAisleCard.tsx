import { memo } from 'react';
import { useTranslations } from 'use-intl';

import { CachedImage } from '@/components/design-system/CachedImage';
import { HouseholdIcon } from '@/components/household/HouseholdIcon';

import type { AisleEntry } from './aisle/aisleEntries';
import { AISLE_PICTURE_SHARE, AisleTile, useAisleLayout } from './AisleTile';

interface Props {
  aisle: AisleEntry;
  onPress: (aisle: AisleEntry) => void;
}

export const CategoryAisleCard = memo(function CategoryAisleCard({ aisle, onPress }: Props) {
  const t = useTranslations('components.pages.householdAisle');
  const side = useAisleLayout().cardWidth * AISLE_PICTURE_SHARE;
  const { name, slug, iconName, iconColor } = aisle;
  const picture = aisle.imageUrl ?? aisle.iconImage;
  return (
    <AisleTile
      name={name}
      accessibilityLabel={t('shopHeading', { name })}
      onPress={() => onPress(aisle)}
      testID={`category-aisle-card-${slug}`}
    >
      {picture ? (
        <CachedImage
          source={picture}
          contentFit="contain"
          transition={150}
          showLoadingPlaceholder={false}
          style={{ width: side, height: side }}
        />
      ) : (
        <HouseholdIcon iconName={iconName} size={36} color={iconColor} strokeWidth={1.5} />
      )}
    </AisleTile>
  );
});
