import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { GameButton } from '@/components/badges/GameButton';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { tints } from '@/components/design-system/tints';
import { useAuth } from '@/hooks/useAuth';
import { useShoppingPreferencesEnabled } from '@/hooks/useDealPreferences';
import { useMayMove } from '@/hooks/useMayMove';
import { usePromptTurn } from '@/hooks/usePromptTurn';

import { ShoppingPreferencesIntroArt } from './intro/ShoppingPreferencesIntroArt';
import { useShoppingPreferencesIntro } from './useShoppingPreferencesIntro';

interface IntroProps {
  /** Where the main button leads; without it the button only closes. */
  onContinue?: () => void;
}

/** Announces the preferences, once, when it is its turn among the prompts. */
export function ShoppingPreferencesIntro({ onContinue }: IntroProps) {
  const { shouldShow, markSeen } = useShoppingPreferencesIntro(
    useShoppingPreferencesEnabled(),
    useAuth().user?.id,
  );
  const isFocused = useIsFocused();
  const hasTurn = usePromptTurn(shouldShow && isFocused);
  return hasTurn ? <Announcement onContinue={onContinue} markSeen={markSeen} /> : null;
}

/** It counts as seen, however it closes. */
function Announcement({ onContinue, markSeen }: IntroProps & { markSeen: () => void }) {
  const t = useTranslations('components.dealPreferences.announcement');
  const { bottom } = useSafeAreaInsets();
  const mayMove = useMayMove();
  const [answer, setAnswer] = useState<'continue' | 'later'>();
  const choose = (chosen: typeof answer) => setAnswer((earlier) => earlier ?? chosen);

  const leave = useEffectEvent(markSeen);
  useEffect(() => () => leave(), []);

  function finish() {
    markSeen();
    if (answer === 'continue') onContinue?.();
  }

  return (
    <AppBottomSheet visible={!answer} onClose={() => choose('later')} onClosed={finish}>
      <BottomSheetScrollView
        contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, 16) }]}
      >
        <ShoppingPreferencesIntroArt isMoving={mayMove} />
        <View style={styles.pill}>
          <AppText size={11} style={styles.pillLabel}>
            {t('pill')}
          </AppText>
        </View>
        <AppText size="xl" accessibilityRole="header" style={styles.title}>
          {t('title')}
        </AppText>
        <AppText size="sm" style={styles.body}>
          {t('body')}
        </AppText>
        <GameButton
          label={t(onContinue ? 'cta' : 'continue')}
          onPress={() => choose('continue')}
          testID="shopping-preferences-intro-cta"
        />
        <Pressable
          accessibilityRole="button"
          onPress={() => choose('later')}
          style={styles.later}
          testID="shopping-preferences-intro-later"
        >
          <AppText size="sm" style={styles.laterLabel}>
            {t('later')}
          </AppText>
        </Pressable>
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24 },
  pill: {
    alignSelf: 'center',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: tints.paleOrange,
  },
  pillLabel: { color: '#9A3412', fontWeight: '700', letterSpacing: 0.35, textTransform: 'uppercase' },
  title: { marginTop: 10, color: greys.title, textAlign: 'center' },
  body: { marginTop: 8, marginBottom: 20, lineHeight: 20, color: greys.body, textAlign: 'center' },
  later: { minHeight: 44, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
  laterLabel: { color: greys.muted, fontWeight: '600' },
});
