import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { KorvantaWordmark } from '@/components/design-system/artwork/KorvantaWordmark';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import { VideoPlayerWithPoster } from '@/components/design-system/video-player/VideoPlayerWithPoster';
import { announce } from '@/lib/platform/keyboard-and-reader/announce';
import { getCloudflareStreamThumbnail } from '@korvanta/utils/deals/claimGuideMedia';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { GuideFooter } from './guide/GuideFooter';
import { applyGuidePagerEvent, type GuidePagerState, jumpGuidePagerStep } from './guide/guidePager';
import { CAPTION_HEIGHT, GuideStepSlide } from './guide/GuideStepSlide';
import { useGuideSteps } from './guide/useGuideSteps';

export interface GuideProgress {
  /** From 0. */
  currentStep: number;
  totalSteps: number;
}

interface GuideProps {
  deal: ProductDeal;
  /** The shopper leaves by the guide's own controls. */
  onClose: (progress: GuideProgress) => void;
  /** Called when the shopper stays on a step after the first. */
  onStepProgressed?: (report: GuideProgress & { title: string }) => void;
}

const FADE_MS = 180;

/** The steps that lead to a deal's price at its retailer. Another deal starts at its first step. */
export function DealClaimingGuideContent(props: GuideProps) {
  const { deal_hash, asin, title } = props.deal;
  return <DealClaimingGuide key={deal_hash || asin || title} {...props} />;
}

function DealClaimingGuide({ deal, onClose, onStepProgressed }: GuideProps) {
  const t = useTranslations('components.dynamicGuideSheet');
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { steps, isPromoJourney, videoUrl } = useGuideSteps(deal);
  const pager = useRef<ScrollView>(null);
  const [position, setPosition] = useState<GuidePagerState>({ displayStep: 0, settledStep: 0 });
  // A ref, so that of two quick events the second sees what the first has changed.
  const latest = useRef(position);
  const [showsVideo, setShowsVideo] = useState(false);

  const width = Math.max(window.width - insets.left - insets.right - 24, 0);
  const mediaHeight = Math.min(Math.round(width / 0.5625), Math.round(window.height * 0.55));
  const captions = steps.map(({ title }, index) =>
    index === 0 && isPromoJourney ? t('promoFirstStepTitle') : title.replace(/^\d+\.\s*/, ''),
  );
  const close = () => onClose({ currentStep: latest.current.settledStep, totalSteps: steps.length });

  function moveTo(next: GuidePagerState) {
    const step = next.settledStep;
    if (step > 0 && step !== latest.current.settledStep) {
      onStepProgressed?.({ currentStep: step, totalSteps: steps.length, title: steps[step]!.title });
    }
    latest.current = next;
    setPosition(next);
  }

  function goTo(step: number) {
    if (step < 0 || step >= steps.length) return close();
    moveTo(jumpGuidePagerStep(step, steps.length));
    pager.current?.scrollTo({ x: step * width, animated: true });
    announce([captions[step], steps[step]!.tip?.trim()].filter(Boolean).join('. '));
  }

  useEffect(() => {
    if (showsVideo) return;
    const frame = requestAnimationFrame(() =>
      pager.current?.scrollTo({ x: latest.current.displayStep * width, animated: false }),
    );
    return () => cancelAnimationFrame(frame);
  }, [showsVideo, width]);

  return (
    <View style={[styles.guide, { paddingBottom: Math.max(insets.bottom, 20) + 12 }]}>
      <View style={styles.heading}>
        <KorvantaWordmark width={116} />
        <AppText size="xl" accessibilityRole="header" style={styles.title}>
          {t(isPromoJourney ? 'howToApply' : 'howToClaim')}
        </AppText>
      </View>
      <View style={styles.close}>
        <IconAction
          size={38}
          hitSlop={10}
          accessibilityLabel={t('closeInstructions')}
          onPress={close}
          testID="claiming-guide-close-button"
        >
          <X size={20} color={greys.ink} />
        </IconAction>
      </View>
      <View style={[styles.stage, { width, maxHeight: mediaHeight + CAPTION_HEIGHT + 16 }]}>
        <Animated.View
          key={String(showsVideo)}
          entering={FadeIn.duration(FADE_MS)}
          exiting={FadeOut.duration(FADE_MS)}
          style={StyleSheet.absoluteFill}
        >
          {showsVideo && videoUrl ? (
            <VideoPlayerWithPoster
              url={videoUrl}
              posterUrl={getCloudflareStreamThumbnail(videoUrl) ?? undefined}
              containerStyle={styles.video}
            />
          ) : (
            <SnapScroller
              ref={pager}
              horizontal
              snapToInterval={width}
              onMomentumScrollEnd={({ nativeEvent: { contentOffset } }) =>
                moveTo(applyGuidePagerEvent(latest.current, contentOffset.x, width, steps.length, true))
              }
              testID="claiming-guide-steps"
            >
              {steps.map((step, index) => (
                <GuideStepSlide key={index} step={step} width={width} caption={captions[index]!} />
              ))}
            </SnapScroller>
          )}
        </Animated.View>
      </View>
      <GuideFooter
        step={position.displayStep}
        count={steps.length}
        showsVideo={showsVideo}
        onGoTo={goTo}
        onToggleVideo={videoUrl ? () => setShowsVideo(!showsVideo) : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  guide: { flex: 1, justifyContent: 'space-between', gap: 8 },
  heading: { alignItems: 'center', gap: 6, paddingTop: 20, paddingHorizontal: 24 },
  title: { textAlign: 'center', color: greys.title },
  close: { position: 'absolute', top: 14, right: 14, zIndex: 1 },
  stage: { flex: 1, alignSelf: 'center' },
  video: { flex: 1, marginBottom: CAPTION_HEIGHT + 16, borderRadius: 16, overflow: 'hidden' },
});
