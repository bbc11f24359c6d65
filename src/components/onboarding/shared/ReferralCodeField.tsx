import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet, type TextInput, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Entrance } from '@/components/design-system/Entrance';
import { greys } from '@/components/design-system/greys';
import { Check, Clipboard, Gift, X } from '@/components/design-system/icons';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';
import { SheetTextInput } from '@/components/design-system/SheetTextInput';
import { tints } from '@/components/design-system/tints';
import { useLiveNews } from '@/components/design-system/useLiveNews';

import type { TutorialNamespace } from './tutorialSlide';
import type { ReferralCodeEntry } from './useReferralCodeEntry';

interface Props {
  entry: ReferralCodeEntry;
  namespace: TutorialNamespace;
}

export function ReferralCodeField({ entry, namespace }: Props) {
  const t = useTranslations(namespace);
  const { text, isSubmitted } = entry;
  const field = useRef<TextInput>(null);

  const wantsKeyboard = entry.revealedBy === 'shopper' && text === '';
  useEffect(() => {
    if (!wantsKeyboard) return;
    const frame = requestAnimationFrame(() => field.current?.focus());
    return () => cancelAnimationFrame(frame);
  }, [wantsKeyboard]);

  return (
    <Entrance duration={220}>
      <View style={styles.heading}>
        <Gift size={20} color={ORANGE_CTA_FACE} />
        <AppText style={styles.label}>{t('enterReferralCode')}</AppText>
      </View>
      <View>
        <SheetTextInput
          ref={field}
          value={text}
          onChangeText={entry.setText}
          editable={!isSubmitted}
          accessibilityLabel={t('enterReferralCode')}
          placeholder={t('friendCodePlaceholder')}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          style={[styles.field, text.trim() !== '' && styles.filled]}
        />
        {!isSubmitted && (
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('pasteCodeA11yLabel')}
            onPress={() => void entry.paste()}
            style={styles.paste}
          >
            <Clipboard size={20} color={greys.muted} />
          </AppPressable>
        )}
      </View>
      <View accessibilityLiveRegion="polite" style={styles.status}>
        <StatusLine entry={entry} namespace={namespace} />
      </View>
    </Entrance>
  );
}

function StatusLine({ entry: { check, isSubmitted }, namespace }: Props) {
  const t = useTranslations(namespace);
  const withoutName = useTranslations('components.tutorialBottomSheet');
  const status = isSubmitted ? 'submitted' : check?.status;
  const name = check?.referrerFirstName;
  const tick = <Check size={18} color={tints.green} />;
  const line =
    status &&
    {
      submitted: { mark: tick, color: tints.green, text: t('friendCodeSubmitted') },
      validating: {
        mark: <ActivityIndicator color={greys.muted} />,
        color: greys.muted,
        text: t('checkingCode'),
      },
      valid: {
        mark: tick,
        color: tints.green,
        text: name ? t('valid', { name }) : withoutName('validWithoutName'),
      },
      invalid: { mark: <X size={18} color={tints.red} />, color: tints.red, text: t('invalidCode') },
    }[status];
  useLiveNews(!!line && line.text);
  if (!line) return null;
  return (
    <Entrance key={status} duration={status === 'validating' ? 200 : 220} style={styles.line}>
      {line.mark}
      <AppText size="sm" style={[styles.statusText, { color: line.color }]}>
        {line.text}
      </AppText>
    </Entrance>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 10 },
  label: { flexShrink: 1, color: greys.ink, fontWeight: '600' },
  field: {
    height: 52,
    paddingLeft: 16,
    paddingRight: 52,
    borderWidth: 2,
    borderColor: greys.line,
    borderRadius: 14,
    fontSize: 16,
    color: greys.ink,
  },
  filled: { borderColor: ORANGE_CTA_FACE },
  paste: {
    position: 'absolute',
    right: 0,
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
  },
  status: { minHeight: 56, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  statusText: { flex: 1, fontWeight: '500' },
});
