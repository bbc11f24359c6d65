import { Image } from 'expo-image';
import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import {
  type DimensionValue,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  PixelRatio,
  Pressable,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useTranslations } from 'use-intl';

import { Box } from '@/components/design-system/Box';
import { CachedImage } from '@/components/design-system/CachedImage';
import { CarouselPaginationIndicator } from '@/components/design-system/layout/CarouselPaginationIndicator';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import { useTopDealsCategoryPagingScrollLock } from '@/hooks/useTopDealsCategoryPaging';
import { resolveCarouselImageUrl } from '@korvanta/utils/deals/retailerImages';

import { KEEPS_ITS_TAPS } from './double-tap/tapListeners';
import { ImageViewer } from './pictures/ImageViewer';
import type { SeedImageGate } from './seedImageGate';

interface ImageCarouselProps {
  /** Ids or addresses; never empty. */
  imageIds: readonly string[];
  layoutWidth?: number;
  height?: DimensionValue;
  imageTopInset?: number;
  imageBottomInset?: number;
  imageHorizontalInset?: number;
  imageVerticalOffset?: number;
  contentFit?: 'contain' | 'cover' | 'fill' | 'none';
  paginationBottom?: number;
  /** A tap waits a moment, so that a second one can claim it. */
  waitForDoubleTap?: boolean;
  /** Asked just before a tap opens the viewer. */
  suppressSingleTap?: () => boolean;
  seedImageGate?: SeedImageGate;
  /** No picture is asked for until the gate is released. Without it, the first picture releases the gate. */
  deferImages?: boolean;
}

const DOUBLE_TAP_WAIT_MS = 260;
const NO_GATE = { subscribe: () => () => {}, isReleased: () => true };

const startOf = (pictures: string) => ({ pictures, page: 0, lastLoadable: 1, isViewing: false });

/** A deal's pictures, paged sideways. Only those that the shopper has come near are loaded. */
export function ImageCarousel(props: ImageCarouselProps) {
  const { imageIds, height = 320, paginationBottom = 12, seedImageGate, deferImages = false } = props;
  const t = useTranslations('components.deals.productDetailContent.gallery');
  const window = useWindowDimensions();
  const width = Math.max(props.layoutWidth ?? window.width, 320);
  const gate = (deferImages && seedImageGate) || NO_GATE;
  const mayLoad = useSyncExternalStore(gate.subscribe, gate.isReleased, gate.isReleased);
  const pagingLock = useTopDealsCategoryPagingScrollLock();
  const scroller = useRef<ScrollView>(null);
  const scrolledTo = useRef(0);
  const pendingTap = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Lists reuse the carousel for other deals, which costs far less than building another scroller.
  const pictures = `${imageIds.length} ${imageIds[0]}`;
  const [held, setHeld] = useState(() => startOf(pictures));
  if (held.pictures !== pictures) setHeld(startOf(pictures));
  const { page, lastLoadable, isViewing } = held;

  useLayoutEffect(() => {
    if (scrolledTo.current !== 0) scroller.current?.scrollTo({ x: 0, animated: false });
    scrolledTo.current = 0;
    return () => clearTimeout(pendingTap.current);
  }, [pictures]);

  useEffect(() => {
    const shown = Math.round(scrolledTo.current);
    if (shown !== 0) scroller.current?.scrollTo({ x: shown * width, animated: false });
  }, [width]);

  const addressOf = (id: string, layoutWidth = width, context = 'native-carousel-main') =>
    resolveCarouselImageUrl(id, { layoutWidth, dpr: PixelRatio.get(), context });

  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const place = Math.max(0, Math.min(nativeEvent.contentOffset.x / width, imageIds.length - 1));
    scrolledTo.current = place;
    const next = { page: Math.round(place), lastLoadable: Math.max(lastLoadable, Math.floor(place) + 1) };
    if (next.page !== page || next.lastLoadable !== lastLoadable) setHeld({ ...held, ...next });
  }

  function finishLoad(index: number) {
    if (index === 0 && !deferImages) seedImageGate?.release();
    const next = index === lastLoadable && imageIds[index + 1];
    if (next) Image.prefetch(addressOf(next)).catch(() => {});
  }

  function tap(index: number) {
    const open = () => {
      if (!props.suppressSingleTap?.()) setHeld((now) => ({ ...now, page: index, isViewing: true }));
    };
    clearTimeout(pendingTap.current);
    if (props.waitForDoubleTap) pendingTap.current = setTimeout(open, DOUBLE_TAP_WAIT_MS);
    else open();
  }

  const box = {
    flex: 1,
    marginTop: props.imageTopInset,
    marginBottom: props.imageBottomInset,
    marginHorizontal: props.imageHorizontalInset,
    top: props.imageVerticalOffset,
  };

  return (
    <Box style={{ position: 'relative', width, height }} testID="image-carousel">
      <SnapScroller
        ref={scroller}
        horizontal
        snapToInterval={width}
        pageCount={imageIds.length}
        keepsSwipes={imageIds.length > 1}
        contentContainerStyle={{ width: width * imageIds.length }}
        onScroll={followScroll}
        onTouchStart={imageIds.length > 1 ? pagingLock.beginScroll : undefined}
        onTouchEnd={pagingLock.releaseNow}
        onTouchCancel={pagingLock.releaseNow}
      >
        {imageIds.slice(0, lastLoadable + 1).map((id, index) => (
          <Pressable
            key={index}
            accessibilityRole="button"
            accessibilityLabel={t('viewImage', { number: index + 1 })}
            onPress={() => tap(index)}
            style={{ width }}
          >
            {mayLoad && (
              <CachedImage
                source={addressOf(id)}
                recycleKey={id}
                contentFit={props.contentFit}
                priority={index < 2 ? 'high' : 'normal'}
                transition={200}
                cachePolicy="memory-disk"
                onLoadEnd={() => finishLoad(index)}
                style={box}
              />
            )}
          </Pressable>
        ))}
      </SnapScroller>
      <CarouselPaginationIndicator
        count={imageIds.length}
        activeIndex={page}
        accessibilityLabel={t('images')}
        onTurn={(next) => scroller.current?.scrollTo({ x: next * width, animated: false })}
        style={[styles.dots, { bottom: paginationBottom }]}
      />
      {isViewing && (
        <View {...KEEPS_ITS_TAPS}>
          <ImageViewer
            addresses={imageIds.map((id) =>
              addressOf(id, Math.round(window.width * 1.5), 'native-carousel-lightbox'),
            )}
            startIndex={page}
            onClose={() => setHeld((now) => ({ ...now, isViewing: false }))}
          />
        </View>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({ dots: { position: 'absolute', pointerEvents: 'none' } });
