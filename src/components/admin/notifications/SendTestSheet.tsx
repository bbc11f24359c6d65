import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppModal } from '@/components/design-system/AppModal';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { CachedImage } from '@/components/design-system/CachedImage';
import { CategoryPill } from '@/components/design-system/CategoryPill';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { BellIcon, Sparkles, X } from '@/components/design-system/icons';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { scheduleNotification } from '@/lib/platform/notifications';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';

import { look } from '../parts/look';
import { Card, CardHead, Section, ToolPage } from '../parts/page';
import { IconWell } from '../parts/rows';
import { ToolButton } from '../parts/ToolButton';

const APP_ICON = require('../../../../assets/images/icon.png');

interface Message {
  id: string;
  label: string;
  title: string;
  body: string;
}

// prettier-ignore
const PRESETS: readonly [Message, ...Message[]] = [
  { id: 'deal', label: '🔥 Hot deal', title: '70% off just dropped', body: 'A deal you might like just went live. Tap to check it out.' },
  { id: 'giveaway', label: '🎁 Giveaway', title: 'You’re in this week’s draw', body: 'Entries are locked. Winners announce soon — good luck!' },
  { id: 'reminder', label: '⏰ Reminder', title: 'Don’t miss this one', body: 'A saved deal is ending soon. Jump back in before it’s gone.' },
  { id: 'hello', label: '👋 Welcome', title: 'Hey from Korvanta', body: 'Push is working. You’re all set to catch the next drop.' },
  { id: 'custom', label: '✏️ Custom', title: 'Test Notification', body: 'This is a test message from Korvanta' },
];

function explainFailure(error: unknown) {
  logger.error({ context: LOG_CONTEXTS.UI }, '[PushToken] Failed to schedule notification:', error);
  showSystemAlert('Error', (error instanceof Error && error.message) || 'Failed to schedule notification');
}

/** Schedules a notification on this device. The message stays as it was left, from one opening to the next. */
export function SendTestSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const [message, setMessage] = useState(PRESETS[0]);
  const { isBusy: isSending, run } = useOneAtATime();
  const [title, body] = [message.title.trim(), message.body.trim()];

  const handleSendTest = () =>
    run(() => scheduleNotification({ title, body, data: {} }, { seconds: 1 }).then(onClose), explainFailure);

  return (
    <AppModal
      visible={visible}
      animationType="slide"
      presentationStyle="pageSheet"
      accessibilityLabel="Send a test"
      onRequestClose={onClose}
    >
      <SafeAreaView edges={['top']} style={look.page}>
        <ToolPage automaticallyAdjustKeyboardInsets>
          <CardHead
            leading={<IconWell icon={BellIcon} />}
            title="Send a test"
            line="Pick a vibe — lands in ~1s"
          >
            <IconAction size={38} accessibilityLabel="Close" onPress={onClose}>
              <X size={18} color={greys.ink} />
            </IconAction>
          </CardHead>
          <Card>
            <View style={look.line}>
              <CachedImage source={APP_ICON} style={styles.appIcon} />
              <AppText style={[look.note, look.grow]}>KORVANTA</AppText>
              <AppText style={look.note}>now</AppText>
            </View>
            <AppText numberOfLines={2} style={look.title}>
              {title || 'Notification title'}
            </AppText>
            <AppText numberOfLines={3} style={look.note}>
              {body || 'Notification body goes here'}
            </AppText>
          </Card>
          <Section label="Pick a message">
            <View style={look.chips}>
              {PRESETS.map((preset) => (
                <CategoryPill
                  key={preset.id}
                  label={preset.label}
                  selected={preset.id === message.id}
                  onPress={() => setMessage(preset)}
                />
              ))}
            </View>
          </Section>
          {message.id === 'custom' ? (
            <Card>
              <AppText style={look.note}>Tap to rewrite</AppText>
              <AppTextInput
                accessibilityLabel="Title"
                placeholder="Title"
                value={message.title}
                onChangeText={(text) => setMessage({ ...message, title: text })}
                style={look.field}
              />
              <AppTextInput
                accessibilityLabel="Body"
                placeholder="Body"
                multiline
                value={message.body}
                onChangeText={(text) => setMessage({ ...message, body: text })}
                style={[look.field, styles.body]}
              />
            </Card>
          ) : (
            <View style={look.line}>
              <Sparkles size={16} color={greys.muted} />
              <AppText style={look.note}>Preview updates live. Switch chips anytime.</AppText>
            </View>
          )}
          <ToolButton
            label="Send notification"
            icon={BellIcon}
            busyLabel={isSending && 'Sending…'}
            disabled={!title || !body}
            onPress={handleSendTest}
          />
        </ToolPage>
      </SafeAreaView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  appIcon: { width: 22, height: 22, borderRadius: 6 },
  body: { minHeight: 88 },
});
