import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { popupTokens } from '@/components/design-system/popup/popup-tokens';
import { PromptDialog } from '@/components/design-system/popup/prompt-dialog';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { TextLink } from '@/components/design-system/TextLink';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';

/** Takes a shopper's words about the app. Every showing starts empty. */
export function SendFeedbackModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const [showing, setShowing] = useState({ visible, number: 0 });
  if (visible !== showing.visible) setShowing({ visible, number: showing.number + Number(visible) });
  return (
    <PromptDialog visible={visible} onRequestClose={onClose} testID="send-feedback-modal">
      <FeedbackForm key={showing.number} onClose={onClose} />
    </PromptDialog>
  );
}

function FeedbackForm({ onClose }: { onClose: () => void }) {
  const t = useTranslations('components.profile.feedback');
  const { track } = useAnalytics();
  const keyboard = useKeyboardHeight();
  const maxHeight = useWindowDimensions().height - keyboard - 48;
  const [text, setText] = useState('');
  const [isSent, setIsSent] = useState(false);
  const hasGoneOut = useRef(false);
  const feedback = text.trim();

  function send() {
    if (!feedback || hasGoneOut.current) return;
    hasGoneOut.current = true;
    void track('app_feedback_submitted', { source: 'settings', feedback });
    Keyboard.dismiss();
    setIsSent(true);
  }

  return (
    <View style={[popupTokens.prompt.surface, { maxHeight, marginBottom: keyboard }]}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
        <AppText role="heading" size="xl" style={styles.title}>
          {t(isSent ? 'successTitle' : 'title')}
        </AppText>
        <AppText size="sm" style={styles.body}>
          {t(isSent ? 'successBody' : 'body')}
        </AppText>
        {isSent ? (
          <PrimaryAction label={t('done')} size="medium" onPress={onClose} />
        ) : (
          <>
            <AppTextInput
              multiline
              maxLength={2000}
              value={text}
              onChangeText={setText}
              accessibilityLabel={t('title')}
              placeholder={t('placeholder')}
              placeholderTextColor={greys.muted}
              style={styles.field}
              testID="feedback-input"
            />
            <PrimaryAction
              label={t('submit')}
              size="compact"
              disabled={!feedback}
              onPress={send}
              testID="send-feedback-button"
            />
            <TextLink accessibilityRole="button" size="sm" style={styles.cancel} onPress={onClose}>
              {t('cancel')}
            </TextLink>
          </>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14, padding: 24 },
  title: { fontWeight: '700', textAlign: 'center', color: greys.ink },
  body: { textAlign: 'center', color: greys.muted },
  field: {
    minHeight: 120,
    maxHeight: 180,
    padding: 12,
    borderWidth: 1,
    borderColor: greys.outline,
    borderRadius: 16,
    fontSize: 15,
    color: greys.ink,
    textAlignVertical: 'top',
  },
  cancel: { alignSelf: 'center', marginVertical: -8, padding: 12, color: greys.muted },
});
