import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { greys } from '@/components/design-system/greys';
import { actionContentStyles } from '@/components/design-system/raisedButtonTokens';
import { tints } from '@/components/design-system/tints';

export const AUTH_ORANGE = tints.buttonOrange;

interface MethodButtonProps {
  label: string;
  icon?: ReactNode;
  variant: 'black' | 'neutral';
  isBusy: boolean;
  isLastUsed: boolean;
  onPress: () => void;
  testID: string;
}

/** One way to sign in, marked where it is the one used last. */
export function MethodButton({
  label,
  icon,
  variant,
  isBusy,
  isLastUsed,
  onPress,
  testID,
}: MethodButtonProps) {
  const t = useTranslations('components.auth');
  const color = variant === 'black' ? '#FFFFFF' : greys.ink;
  return (
    <View>
      <GamifiedCTAButton
        variant={variant}
        loading={isBusy}
        onPress={onPress}
        accessibilityLabel={label}
        contentStyle={[actionContentStyles.medium, styles.content]}
        testID={testID}
        {...(isLastUsed && { borderColor: AUTH_ORANGE, borderWidth: 1.5 })}
      >
        {isBusy ? (
          <ActivityIndicator color={color} />
        ) : (
          <>
            {icon}
            <AppText style={{ color, fontWeight: '600' }}>{label}</AppText>
          </>
        )}
      </GamifiedCTAButton>
      {isLastUsed && <LastUsedBadge label={t('lastUsed')} />}
    </View>
  );
}

function LastUsedBadge({ label }: { label: string }) {
  return (
    <View style={styles.badge} testID="last-used-badge">
      <AppText size={10} style={styles.badgeText}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  // The same height with a label, a spinner or a border.
  content: { minHeight: 52, paddingVertical: 0 },
  badge: {
    position: 'absolute',
    top: -7,
    right: 14,
    zIndex: 1,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 999,
    backgroundColor: AUTH_ORANGE,
    pointerEvents: 'none',
  },
  badgeText: { color: '#FFFFFF', fontWeight: '700', letterSpacing: 0.4, textTransform: 'uppercase' },
});
