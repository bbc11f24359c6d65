import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { AlertCircle, BellIcon, ExternalLink, RefreshCw } from '@/components/design-system/icons';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { PUSH_TOKEN_KEY, registerForPushNotificationsAsync } from '@/lib/notifications/pushToken';
import { openUrl } from '@/lib/platform/openUrl';
import { storage } from '@/lib/storage';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';
import { getEnv } from '@korvanta/constants';

import { SendTestSheet } from './notifications/SendTestSheet';
import { TokenCard } from './notifications/TokenCard';
import { look } from './parts/look';
import { Card, CardHead, Chip, EmptyState, RowsCard, Section, ToolPage } from './parts/page';
import { CopyMark, IconWell, ToolRow } from './parts/rows';
import { ToolButton } from './parts/ToolButton';
import { useCopyMark } from './parts/useCopyMark';

const UI = { context: LOG_CONTEXTS.UI };
const PUSH_TOOL_URL = getEnv(['NEXT_PUBLIC_PUSH_TOOL_URL'], 'https://expo.dev/notifications');
const STEPS = ['Copy the token above', 'Open the Expo notifications tool', 'Paste the token and send a test'];

const openPushTool = () =>
  openUrl(PUSH_TOOL_URL).catch((error) => logger.error(UI, '[PushToken] The tool did not open:', error));

interface ActionButtonProps {
  label: string;
  icon: ReactNode;
  onPress: () => void;
}

const ActionButton = ({ label, icon, onPress }: ActionButtonProps) => (
  <AppPressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.action}>
    {icon}
    <AppText style={look.title}>{label}</AppText>
  </AppPressable>
);

interface PushTokenScreenContentProps {
  /** For a page that has the title already. */
  compactHeader?: boolean;
}

/** This device's push token, and the ways to send something to it. */
export function PushTokenScreenContent({ compactHeader = false }: PushTokenScreenContentProps) {
  /** Undefined until it has been read. */
  const [token, setToken] = useState<string | null>();
  const [isRegistering, setIsRegistering] = useState(false);
  const [isTesting, setIsTesting] = useState(false);
  const { copiedId, copy } = useCopyMark(2000);

  useEffect(() => {
    storage.getItem(PUSH_TOKEN_KEY).then(setToken, (error) => {
      logger.error(UI, '[PushToken] Failed to load push token:', error);
      setToken(null);
    });
  }, []);

  async function handleRegister() {
    setIsRegistering(true);
    const fresh = await registerForPushNotificationsAsync(getNativeMarketplaceId());
    if (fresh) setToken(fresh);
    setIsRegistering(false);
  }

  return (
    <ToolPage>
      <View>
        {!compactHeader && <AppText size="2xl">Push Token</AppText>}
        <AppText style={look.note}>View and copy this device’s push token for testing notifications.</AppText>
      </View>
      {token === undefined && <EmptyState spinner message="Loading token…" />}
      {token !== undefined && !token && (
        <Card>
          <CardHead
            leading={<IconWell icon={AlertCircle} />}
            title="No token yet"
            line="Register for push notifications to generate a push token on this device."
          />
        </Card>
      )}
      {!!token && (
        <>
          <TokenCard token={token} copied={copiedId !== null} onCopy={() => copy(token)} />
          <View style={look.line}>
            <ActionButton
              label={copiedId ? 'Copied' : 'Copy'}
              icon={<CopyMark copied={copiedId !== null} />}
              onPress={() => copy(token)}
            />
            <ActionButton
              label="Send test"
              icon={<BellIcon size={16} color={greys.muted} />}
              onPress={() => setIsTesting(true)}
            />
          </View>
        </>
      )}
      <Section label="Actions">
        <RowsCard>
          <ToolRow
            leading={<IconWell icon={RefreshCw} busy={isRegistering} />}
            title={isRegistering ? 'Registering…' : 'Re-register'}
            blurb="Request a fresh push token"
            disabled={isRegistering}
            onPress={handleRegister}
          />
        </RowsCard>
      </Section>
      <Section label="How to test">
        <Card>
          <CardHead
            title="Expo push tool"
            line="Send a remote push to this device from Expo’s web console."
          />
          {STEPS.map((step, index) => (
            <View key={step} style={look.line}>
              <Chip label={String(index + 1)} />
              <AppText style={look.note}>{step}</AppText>
            </View>
          ))}
          <ToolButton label="Open the Expo push tool" icon={ExternalLink} onPress={openPushTool} />
        </Card>
      </Section>
      <SendTestSheet visible={isTesting} onClose={() => setIsTesting(false)} />
    </ToolPage>
  );
}

const styles = StyleSheet.create({
  action: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.outline,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
});
