import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { BLUR_BACKDROP_INK, BlurBackdrop } from '@/components/design-system/BlurBackdrop';
import { Box } from '@/components/design-system/Box';
import { getPlatformShareIcon } from '@/components/design-system/icons';
import { platformName } from '@/lib/platform/device';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { picturesOf } from './slideFacts';
import type { SlideLayout } from './slideLayout';
import { KEEPS_ITS_TAPS } from '../double-tap/tapListeners';
import { ImageCarousel } from '../ImageCarousel';
import type { SeedImageGate } from '../seedImageGate';

interface SlidePictureProps {
  deal: ProductDeal;
  layout: SlideLayout;
  isExpired: boolean;
  isSharing: boolean;
  chips: ReactNode;
  likeButton: ReactNode;
  seedImageGate?: SeedImageGate;
  deferImages?: boolean;
  suppressTap: () => boolean;
  onShare: () => void;
}

/** The controls would hide much of a picture that is lower than this. */
const ROOM_FOR_CONTROLS = 280;

export const ShareIcon = getPlatformShareIcon(platformName);

/** The pictures and, where they lead the slide, the controls that float over them. */
export function SlidePicture({
  deal,
  layout,
  isExpired,
  isSharing,
  chips,
  likeButton,
  ...props
}: SlidePictureProps) {
  const t = useTranslations('components.deals');
  const pictures = picturesOf(deal);
  const [height, setHeight] = useState(0);

  return (
    <Box
      style={[
        styles.area,
        layout.isColumn && styles.stretched,
        { maxHeight: layout.imageAreaCap, marginBottom: layout.compactBadges ? 7 : 10.5 },
      ]}
    >
      <Box style={[styles.picture, layout.isColumn && { flex: 1, maxHeight: layout.carouselWidth }]}>
        {pictures.length > 0 ? (
          <ImageCarousel
            imageIds={pictures}
            layoutWidth={layout.carouselWidth}
            height={layout.carouselHeight}
            waitForDoubleTap
            suppressSingleTap={props.suppressTap}
            seedImageGate={props.seedImageGate}
            deferImages={props.deferImages}
          />
        ) : (
          <Box style={{ height: layout.imageHeight }} />
        )}
        {layout.imageFirst && <Box style={styles.chips}>{chips}</Box>}
        {layout.imageFirst && (
          <View
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
            style={[
              styles.controls,
              height < ROOM_FOR_CONTROLS ? styles.beside : styles.onPicture,
              height === 0 && styles.unplaced,
            ]}
          >
            <BlurBackdrop>
              <AppPressable
                {...KEEPS_ITS_TAPS}
                accessibilityRole="button"
                accessibilityLabel={t('productDetailContent.actions.shareDeal')}
                disabled={isSharing}
                hitSlop={8}
                onPress={props.onShare}
                style={styles.share}
              >
                {isSharing ? (
                  <ActivityIndicator color={BLUR_BACKDROP_INK} />
                ) : (
                  <ShareIcon size={32} color={BLUR_BACKDROP_INK} />
                )}
              </AppPressable>
            </BlurBackdrop>
            {likeButton && <BlurBackdrop style={styles.like}>{likeButton}</BlurBackdrop>}
          </View>
        )}
      </Box>
      {isExpired && (
        <Box style={styles.expired}>
          <AppText size="3xl" style={styles.expiredText}>
            {t('productCard.expired')}
          </AppText>
        </Box>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  area: { position: 'relative', zIndex: 0, overflow: 'hidden' },
  stretched: { flex: 1, justifyContent: 'center' },
  // At most as high as a square picture, so that dots and controls stand on it.
  picture: { position: 'relative' },
  chips: { position: 'absolute', top: 8, left: 0, pointerEvents: 'none' },
  controls: { position: 'absolute', height: '100%', justifyContent: 'flex-end', pointerEvents: 'box-none' },
  onPicture: {
    alignSelf: 'center',
    aspectRatio: 1,
    alignItems: 'flex-end',
    gap: 10,
    paddingRight: 14,
    paddingBottom: 12,
  },
  // The controls stand beside a small picture, which they would hide: in a column, or in a row if the height is too
  // low.
  beside: { right: 8, width: 100, flexWrap: 'wrap-reverse', alignItems: 'flex-start', gap: 4 },
  unplaced: { opacity: 0 },
  share: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  like: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  expired: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    // A liked deal can still be unliked.
    pointerEvents: 'none',
  },
  expiredText: { color: '#FFFFFF' },
});
