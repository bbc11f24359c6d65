import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { BellRing } from '@/components/design-system/icons';
import { useMayMove } from '@/hooks/useMayMove';
import { platformName } from '@/lib/platform/device';

import { useSway } from './useFloat';

const APP_ICON = require('../../../../assets/images/icon.png');

interface PromptProps {
  onAllow: () => void;
  onDeny: () => void;
  /** The back key. */
  onBack: () => void;
}

/** Looks like the system's question, which is only put after an "Allow" here. It stays until its host removes it. */
export const NotificationPrompt = platformName === 'ios' ? NotificationPromptIOS : NotificationPromptAndroid;

function NotificationPromptAndroid({ onAllow, onDeny, onBack }: PromptProps) {
  const t = useTranslations('components.modals.notificationPromptAndroid');
  return (
    <Prompt veil="rgba(0, 0, 0, 0.4)" onBack={onBack} style={android.card}>
      <View style={android.bell}>
        <BellRing size={32} strokeWidth={2} color="#6750A4" />
      </View>
      <AppText size="lg" accessibilityRole="header" style={android.title}>
        {t.rich('title', {
          brand: (name) => (
            <AppText size="lg" style={styles.strong}>
              {name}
            </AppText>
          ),
        })}
      </AppText>
      <View>
        <Answer answer="allow" label={t('allow')} onPress={onAllow} style={[android.button, android.allow]} />
        <PointingHand hand="👈" x={-8} style={android.hand} />
      </View>
      <Answer answer="deny" label={t('deny')} onPress={onDeny} style={[android.button, android.deny]} />
    </Prompt>
  );
}

function NotificationPromptIOS({ onAllow, onDeny, onBack }: PromptProps) {
  const t = useTranslations('components.modals.notificationPromptIOS');
  return (
    <Prompt onBack={onBack} style={ios.card}>
      <View style={ios.row}>
        <CachedImage source={APP_ICON} style={ios.icon} />
        <AppText accessibilityRole="header" style={[styles.strong, ios.share]}>
          {t('title')}
        </AppText>
      </View>
      <AppText size="sm" style={ios.description}>
        {t('description')}
      </AppText>
      <View style={ios.row}>
        <View style={ios.share}>
          <Answer answer="deny" label={t('deny')} onPress={onDeny} style={ios.button} />
        </View>
        <View style={ios.share}>
          <Answer
            answer="allow"
            label={t('allow')}
            onPress={onAllow}
            style={[ios.button, ios.allow]}
            labelStyle={ios.allowLabel}
          />
          <PointingHand hand="👆" y={-6} style={ios.hand} />
        </View>
      </View>
    </Prompt>
  );
}

interface PromptFrameProps extends PropsWithChildren {
  veil?: string;
  style: ViewStyle;
  onBack: () => void;
}

function Prompt({ veil, style, onBack, children }: PromptFrameProps) {
  return (
    <AppModal visible animationType="fade" givesWay={false} onRequestClose={onBack}>
      <View accessibilityViewIsModal style={[styles.screen, { backgroundColor: veil }]}>
        <View style={[styles.card, style]}>{children}</View>
      </View>
    </AppModal>
  );
}

interface AnswerProps {
  answer: 'allow' | 'deny';
  label: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  labelStyle?: TextStyle;
}

function Answer({ answer, label, onPress, style, labelStyle }: AnswerProps) {
  return (
    <AppPressable
      accessibilityRole="button"
      onPress={() => onPress()}
      style={[styles.answer, style]}
      testID={`notification-${answer}-button`}
    >
      <AppText style={[styles.strong, labelStyle]}>{label}</AppText>
    </AppPressable>
  );
}

function PointingHand({
  hand,
  x = 0,
  y = 0,
  style,
}: {
  hand: string;
  x?: number;
  y?: number;
  style: ViewStyle;
}) {
  const mayMove = useMayMove();
  const sway = useSway(mayMove, 800);
  const motion = useAnimatedStyle(() => ({
    opacity: mayMove ? sway.get() : 1,
    transform: [{ translateX: x * sway.get() }, { translateY: y * sway.get() }],
  }));
  return (
    <Animated.View aria-hidden style={[styles.hand, style, motion]}>
      <AppText size={40}>{hand}</AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, overflow: 'hidden' },
  card: { width: 320, maxWidth: '100%', borderWidth: 1, borderColor: greys.line, backgroundColor: '#FFFFFF' },
  strong: { color: greys.ink, fontWeight: '600' },
  answer: { alignItems: 'center', justifyContent: 'center' },
  hand: { position: 'absolute', justifyContent: 'center', pointerEvents: 'none' },
});

const android = StyleSheet.create({
  card: { padding: 24, borderRadius: 20 },
  bell: { alignItems: 'center' },
  title: { marginTop: 14, marginBottom: 22, color: greys.ink, textAlign: 'center' },
  button: { minHeight: 52, backgroundColor: '#EADDFF' },
  allow: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  deny: { marginTop: 1, borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
  hand: { top: 0, bottom: 0, right: -45 },
});

const ios = StyleSheet.create({
  card: { gap: 14, padding: 20, borderRadius: 24, borderCurve: 'continuous' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  share: { flex: 1 },
  icon: {
    width: 35,
    height: 35,
    borderRadius: 7,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.line,
  },
  description: { color: greys.muted },
  button: { minHeight: 46, borderRadius: 23, backgroundColor: greys.fill },
  allow: { backgroundColor: '#007AFF' },
  allowLabel: { color: '#FFFFFF' },
  hand: { bottom: -38, alignSelf: 'center' },
});
