import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';

import type { GuideStep } from './useGuideSteps';

export const CAPTION_HEIGHT = 100;

export function GuideStepSlide({
  step,
  caption,
  width,
}: {
  step: GuideStep;
  caption: string;
  width: number;
}) {
  return (
    <View style={{ width }}>
      {step.image ? (
        <CachedImage source={step.image} showLoadingPlaceholder={false} style={styles.picture} />
      ) : (
        <View aria-hidden style={[styles.picture, styles.wordsOnly]}>
          <AppText size="3xl" style={styles.caption}>
            {caption}
          </AppText>
        </View>
      )}
      <View style={styles.captionBlock}>
        <AppText size="lg" numberOfLines={2} style={styles.caption}>
          {caption}
        </AppText>
        {!!step.tip?.trim() && (
          <AppText size="xs" numberOfLines={3} style={styles.tip}>
            {step.tip}
          </AppText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
  wordsOnly: { justifyContent: 'center', paddingHorizontal: 24 },
  captionBlock: { height: CAPTION_HEIGHT, marginTop: 16, paddingHorizontal: 12, gap: 4 },
  caption: { textAlign: 'center', fontWeight: '700', color: greys.title },
  tip: { lineHeight: 15, textAlign: 'center', color: greys.body },
});
