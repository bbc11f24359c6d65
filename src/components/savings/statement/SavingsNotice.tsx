import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useLiveNews } from '@/components/design-system/useLiveNews';

/** One sentence in the place of the statement. */
export function SavingsNotice({
  text,
  above,
  below,
}: {
  text: string;
  above?: ReactNode;
  below?: ReactNode;
}) {
  useLiveNews(text);
  return (
    <View style={styles.page}>
      {above}
      <AppText accessibilityLiveRegion="polite" style={styles.text}>
        {text}
      </AppText>
      {below && <View style={styles.action}>{below}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: '#FFFFFF',
  },
  action: { width: '100%', maxWidth: 220 },
  text: { lineHeight: 24, color: greys.body, textAlign: 'center' },
});
