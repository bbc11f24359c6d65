import { PixelRatio, StyleSheet } from 'react-native';

import {
  AISLE_PICTURE_SHARE,
  AisleTile,
  AisleTileRow,
  useAisleLayout,
} from '@/components/category/AisleTile';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import type { FashionSection } from '@/constants/fashion';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

import { getFashionPreviewImages } from '../fashionRules';

interface Props {
  sections: readonly FashionSection[];
  previews: unknown;
  onPress: (section: FashionSection) => void;
}

export function FashionTiles({ sections, previews, onPress }: Props) {
  const side = useAisleLayout().cardWidth * AISLE_PICTURE_SHARE;
  return (
    <AisleTileRow>
      {sections.map((section) => {
        const { name, paths } = section.aisle;
        const [image] = getFashionPreviewImages(previews, paths);
        return (
          <AisleTile
            key={section.key}
            name={name}
            accessibilityLabel={name}
            onPress={() => onPress(section)}
            testID={`fashion-aisle-${section.key}`}
          >
            {image ? (
              <CachedImage
                source={getAmazonImageUrl(image, { layoutWidth: side, dpr: PixelRatio.get() })}
                contentFit="contain"
                style={{ width: side, height: side }}
              />
            ) : (
              <AppText aria-hidden size="2xl" style={styles.initial}>
                {name.charAt(0)}
              </AppText>
            )}
          </AisleTile>
        );
      })}
    </AisleTileRow>
  );
}

const styles = StyleSheet.create({ initial: { color: greys.outline } });
