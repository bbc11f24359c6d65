import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { PUSH_TOKEN_KEY, registerForPushNotificationsAsync } from '@/lib/notifications/pushToken';
import { storage } from '@/lib/storage';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';

async function findToken(): Promise<string | null> {
  try {
    return (
      (await registerForPushNotificationsAsync(getNativeMarketplaceId())) ||
      (await storage.getItem(PUSH_TOKEN_KEY))
    );
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, '[RevylPushToken] failed:', error);
    return null;
  }
}

/** Registers for pushes and shows the token, for a test run to read. */
export function PlainPushTokenScreen() {
  const [token, setToken] = useState<string | null>();
  useEffect(() => void findToken().then(setToken), []);

  return (
    <View style={styles.screen}>
      <AppText size="xl">PUSH TOKEN</AppText>
      {token === undefined && <AppText style={styles.loading}>LOADING</AppText>}
      {token !== undefined && !token && <AppText style={styles.missing}>NO TOKEN</AppText>}
      {!!token && (
        <AppText selectable testID="revyl-push-token-value" style={styles.token}>
          {token}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: '#FFFFFF',
  },
  loading: { color: greys.muted },
  missing: { color: tints.red },
  token: { maxWidth: '100%', textAlign: 'center' },
});
