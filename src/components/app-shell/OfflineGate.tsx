import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Mascot, mascotAspect } from '@/components/design-system/artwork/Mascot';
import { DialogName } from '@/components/design-system/DialogName';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { SheetFocusTrap } from '@/components/design-system/SheetFocusTrap';
import { useLiveNews } from '@/components/design-system/useLiveNews';
import { usePromptHold } from '@/hooks/usePromptTurn';

import { useOfflineGate } from './useOfflineGate';

const SHOW_MS = 280;
const HIDE_MS = 220;
const HIDDEN_BELOW = 600;

/** Covers the app while there is no connection, and slides away by itself when it is back. */
export function OfflineGate({ onCover }: { onCover: (isCovered: boolean) => void }) {
  const { isOffline, isRetrying, retry } = useOfflineGate();
  useEffect(() => {
    onCover(isOffline);
    return () => onCover(false);
  }, [isOffline, onCover]);
  const [isDrawn, setIsDrawn] = useState(false);
  if (isOffline && !isDrawn) setIsDrawn(true);
  usePromptHold('sheet', isDrawn);
  if (!isDrawn) return null;
  return (
    <OfflineSheet
      isOffline={isOffline}
      isRetrying={isRetrying}
      onRetry={retry}
      onHidden={() => setIsDrawn(false)}
    />
  );
}

interface OfflineSheetProps {
  isOffline: boolean;
  isRetrying: boolean;
  onRetry: () => void;
  onHidden: () => void;
}

function OfflineSheet({ isOffline, isRetrying, onRetry, onHidden }: OfflineSheetProps) {
  const t = useTranslations('components.offlineGate');
  useLiveNews(t('title'), t('message'));
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  /** 1 is hidden, 0 fully shown. */
  const progress = useSharedValue(1);

  useEffect(() => {
    if (isOffline) progress.set(withTiming(0, { duration: SHOW_MS }));
    else {
      progress.set(
        withTiming(1, { duration: HIDE_MS }, (isFinished) => {
          if (isFinished) scheduleOnRN(onHidden);
        }),
      );
    }
  }, [isOffline, onHidden, progress]);

  const backdrop = useAnimatedStyle(() => ({ opacity: interpolate(progress.get(), [0, 1], [0.4, 0]) }));
  const sheet = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(progress.get(), [0, 1], [0, HIDDEN_BELOW]) }],
  }));

  return (
    <View accessibilityViewIsModal style={styles.layer} testID="offline-gate">
      <Animated.View style={[styles.backdrop, backdrop]} />
      <Animated.View
        accessibilityLiveRegion="polite"
        style={[styles.sheet, { paddingBottom: insets.bottom + 24 }, sheet]}
      >
        <SheetFocusTrap />
        <DialogName />
        <View style={styles.grabber} />
        <View style={styles.content}>
          {/* A window that is wide and low leaves it less, or it would stand out at the top. */}
          <Mascot pose="search" height={Math.min((width * 0.45) / mascotAspect('search'), height * 0.42)} />
          <AppText size="xl" accessibilityRole="header" style={styles.title}>
            {t('title')}
          </AppText>
          <AppText style={styles.message}>{t('message')}</AppText>
          <View style={styles.action}>
            <PrimaryAction
              label={t('retry')}
              loadingLabel={t('checking')}
              loading={isRetrying}
              onPress={onRetry}
            />
          </View>
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 50, justifyContent: 'flex-end' },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: '#000000' },
  sheet: { backgroundColor: '#FBF8FC', borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  grabber: {
    alignSelf: 'center',
    marginTop: 10.5,
    width: 35,
    height: 3.5,
    borderRadius: 2,
    backgroundColor: greys.outline,
  },
  content: { alignItems: 'center', paddingHorizontal: 28, paddingTop: 14 },
  title: {
    marginTop: 14,
    textAlign: 'center',
    fontSize: 17.5,
    lineHeight: 24.5,
    fontWeight: '700',
    color: '#000000',
  },
  message: { marginTop: 10.5, textAlign: 'center', fontSize: 14, lineHeight: 22.75, color: '#525252' },
  action: { marginTop: 21, width: 200 },
});
