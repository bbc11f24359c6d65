import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { isTierName, TIER_COLORS } from '@korvanta/user-badges';

const UNKNOWN_TIER = { background: greys.fill, text: greys.label };

export function TierPill({ tier }: { tier: string }) {
  const t = useTranslations('components.profile.badges');
  const colors = isTierName(tier) ? TIER_COLORS[tier] : UNKNOWN_TIER;
  return (
    <View style={[styles.pill, { backgroundColor: colors.background }]}>
      <AppText size="xs" style={[styles.label, { color: colors.text }]}>
        {isTierName(tier) ? t(`tier.${tier}`) : tier}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { borderRadius: 9999, paddingHorizontal: 7, paddingVertical: 1.75 },
  label: { fontWeight: '700', letterSpacing: 0.25, textTransform: 'uppercase' },
});
