import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeft, ChevronRight, Play } from '@/components/design-system/icons';
import { CarouselPaginationIndicator } from '@/components/design-system/layout/CarouselPaginationIndicator';
import { PrimaryAction } from '@/components/design-system/primary-action';

interface GuideFooterProps {
  step: number;
  count: number;
  showsVideo: boolean;
  /** Also asked for the steps before the first and after the last. */
  onGoTo: (step: number) => void;
  /** Absent for a guide without a video. */
  onToggleVideo?: () => void;
}

export function GuideFooter({ step, count, showsVideo, onGoTo, onToggleVideo }: GuideFooterProps) {
  const t = useTranslations('components.dynamicGuideSheet');
  return (
    <View style={styles.footer}>
      <View style={styles.row}>
        <IconAction
          size={48}
          accessibilityLabel={t(step === 0 ? 'backToCodeCopied' : 'previousStep')}
          disabled={showsVideo}
          onPress={() => onGoTo(step - 1)}
          style={(step === 0 || showsVideo) && styles.dimmed}
        >
          <ChevronLeft size={24} color={greys.ink} />
        </IconAction>
        <CarouselPaginationIndicator
          count={count}
          activeIndex={step}
          accessibilityLabel={t('steps')}
          onTurn={onGoTo}
        />
        <IconAction
          size={48}
          accessibilityLabel={t(step === count - 1 ? 'backToCodeCopied' : 'nextStep')}
          disabled={showsVideo}
          onPress={() => onGoTo(step + 1)}
          style={showsVideo && styles.dimmed}
        >
          <ChevronRight size={24} color={greys.ink} />
        </IconAction>
      </View>
      {onToggleVideo && (
        <PrimaryAction
          variant="black"
          size="compact"
          label={t(showsVideo ? 'backToSteps' : 'watchVideo')}
          leadingIcon={showsVideo ? undefined : <Play size={18} color="#FFFFFF" />}
          onPress={onToggleVideo}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 10, paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dimmed: { opacity: 0.55 },
});
