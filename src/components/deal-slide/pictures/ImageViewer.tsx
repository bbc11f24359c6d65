import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import {
  Gallery,
  type GalleryRefType,
  type PanGestureEvent,
  type SwipeDirection,
  type VerticalPullOptions,
} from 'react-native-zoom-toolkit';
import { useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { useReducedMotion } from '@/hooks/useReducedMotion';

interface ImageViewerProps {
  addresses: string[];
  startIndex: number;
  onClose: () => void;
}

const PULL_TO_CLOSE = 100;
const FOOTER_HEIGHT = 64;
/** A double tap goes this far at once. Beyond it a shop's picture is only blurred. */
const MAX_SCALE = 2.5;
const KEY_WAYS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** A deal's pictures over the whole screen, to page through and to zoom into. */
export function ImageViewer({ addresses, startIndex, onClose }: ImageViewerProps) {
  const t = useTranslations('components.deals.productDetailContent');
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [index, setIndex] = useState(startIndex);
  const gallery = useRef<GalleryRefType>(null);

  const keys = {
    onKeyDown({ key }: { key: string }) {
      const next = index + (KEY_WAYS[key] ?? 0);
      if (next !== index && addresses[next]) gallery.current?.setIndex(next);
    },
  };

  function closeWhenPulledAway({ translateY, released }: VerticalPullOptions) {
    'worklet';
    if (released && Math.abs(translateY) > PULL_TO_CLOSE) scheduleOnRN(onClose);
  }

  // In a browser a quick drag begins without a speed, and the gallery does not take it for a pull.
  function closeUnlessZoomed() {
    if (gallery.current?.getState().scale === 1) onClose();
  }
  function closeAfterSwipe(direction: SwipeDirection) {
    if (direction === 'up' || direction === 'down') closeUnlessZoomed();
  }
  function closeAfterDrag({ translationX, translationY }: PanGestureEvent) {
    if (Math.abs(translationY) > Math.max(PULL_TO_CLOSE, Math.abs(translationX))) closeUnlessZoomed();
  }

  return (
    <AppModal
      visible
      animationType={useReducedMotion() ? 'none' : 'slide'}
      accessibilityLabel={t('imageViewer.additionalImages')}
      onRequestClose={onClose}
    >
      <GestureHandlerRootView style={styles.viewer} testID="image-viewer">
        <Gallery
          ref={gallery}
          data={addresses}
          initialIndex={startIndex}
          maxScale={MAX_SCALE}
          onIndexChange={setIndex}
          onVerticalPull={closeWhenPulledAway}
          onSwipe={closeAfterSwipe}
          onPanEnd={closeAfterDrag}
          renderItem={(address) => (
            <CachedImage
              source={address}
              showLoadingPlaceholder={false}
              style={{ width, height: Math.min(height, width * 1.5), pointerEvents: 'none' }}
            />
          )}
        />
        <View {...keys} style={[styles.close, { top: insets.top + 12, right: insets.right + 12 }]}>
          <IconAction size={44} accessibilityLabel={t('imageViewer.dismiss')} onPress={onClose}>
            <X size={22} color={greys.ink} />
          </IconAction>
        </View>
        <View
          style={[styles.footer, { height: FOOTER_HEIGHT + insets.bottom, paddingBottom: insets.bottom }]}
        >
          <AppText size={17} aria-live="polite" style={styles.counter}>
            {t('gallery.imageCount', { current: index + 1, total: addresses.length })}
          </AppText>
        </View>
      </GestureHandlerRootView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: '#000000' },
  close: { position: 'absolute' },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000077',
    pointerEvents: 'none',
  },
  counter: { color: '#FFFFFF' },
});
