import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { XIcon } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { VideoPlayerWithPoster } from '@/components/design-system/video-player/VideoPlayerWithPoster';
import { TUTORIAL_VIDEO_URLS } from '@korvanta/constants';
import { getCloudflareStreamThumbnail } from '@korvanta/utils/deals/claimGuideMedia';

import { PlayBadge } from './PlayBadge';

const VIDEO_URL = TUTORIAL_VIDEO_URLS.promoOnly.mobile;
const SNAP_POINTS = ['90%'];
const SIDE_MARGIN = 24;
/** The sheet's handle and its title row. */
const ABOVE_FRAME = 84;
const PORTRAIT = 9 / 16;

export interface PromoVideoSheetHandle {
  present(): void;
  dismiss(): void;
}

/** The film on how to apply a promo code. Each opening starts from its poster. */
export function PromoVideoSheet({ ref }: { ref: Ref<PromoVideoSheetHandle> }) {
  const t = useTranslations('components.pages.promoCodes');
  const [visible, setVisible] = useState(false);
  const { width, height } = useWindowDimensions();
  const { top, bottom, left, right } = useSafeAreaInsets();
  useImperativeHandle(ref, () => ({ present: () => setVisible(true), dismiss: () => setVisible(false) }), []);

  const close = () => setVisible(false);
  const room = 0.9 * height - top - Math.max(bottom + 16, 32);
  const frameWidth = Math.min(width - 2 * SIDE_MARGIN, (room - ABOVE_FRAME) * PORTRAIT);

  return (
    <AppBottomSheet visible={visible} onClose={close} snapPoints={SNAP_POINTS}>
      <View style={[styles.header, { marginLeft: left, marginRight: right }]}>
        <PlayBadge />
        <AppText accessibilityRole="header" numberOfLines={2} style={styles.title}>
          {t('howToApplyTitle')}
        </AppText>
        <IconAction accessibilityLabel={t('close')} onPress={close}>
          <XIcon size={18} color={greys.ink} />
        </IconAction>
      </View>
      <View style={[styles.frame, { width: frameWidth }]}>
        {visible && (
          <VideoPlayerWithPoster
            url={VIDEO_URL}
            posterUrl={getCloudflareStreamThumbnail(VIDEO_URL) ?? undefined}
          />
        )}
      </View>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10.5,
    paddingHorizontal: SIDE_MARGIN,
    paddingBottom: 14,
  },
  title: { flex: 1, fontWeight: '700', color: greys.ink },
  frame: {
    alignSelf: 'center',
    aspectRatio: PORTRAIT,
    borderRadius: 21,
    backgroundColor: '#000',
    overflow: 'hidden',
  },
});
