import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Check, Copy } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { splitPushToken } from '@/lib/admin/testNotifications';

import { look } from '../parts/look';
import { Chip } from '../parts/page';

const BLUES = ['#2563EB', '#1E3A8A'];

export function TokenCard({ token, copied, onCopy }: { token: string; copied: boolean; onCopy: () => void }) {
  const { kind, groups } = splitPushToken(token);
  const Mark = copied ? Check : Copy;
  return (
    <AppPressable accessibilityRole="button" testID="push-token" onPress={onCopy}>
      <LinearGradient colors={BLUES} style={styles.card}>
        <View style={[look.line, styles.top]}>
          <Chip label={kind} tone="blue" />
          <View style={look.line}>
            <AppText style={[look.note, styles.white]}>{copied ? 'Copied' : 'Tap to copy'}</AppText>
            <Mark size={16} color="#FFFFFF" />
          </View>
        </View>
        <View style={styles.groups}>
          {groups.map((group, index) => (
            <AppText key={index} selectable style={[look.code, styles.white, styles.group]}>
              {group}
            </AppText>
          ))}
        </View>
      </LinearGradient>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 16, borderRadius: 16 },
  top: { justifyContent: 'space-between' },
  white: { color: '#FFFFFF' },
  groups: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 4 },
  group: { fontSize: 17, lineHeight: 24 },
});
