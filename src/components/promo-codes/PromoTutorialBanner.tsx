import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { PlayBadge } from '@/components/deal-handoff/PlayBadge';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRightIcon } from '@/components/design-system/icons';
import { triggerSelection } from '@/lib/platform/haptics';

export function PromoTutorialBanner({ onPress }: { onPress: () => void }) {
  const t = useTranslations('components.pages.promoCodes');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('learnHowToApply')}
      onPress={() => {
        triggerSelection();
        onPress();
      }}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <PlayBadge />
      <View style={styles.texts}>
        <AppText size="sm" numberOfLines={2} style={styles.title}>
          {t('learnHowToApply')}
        </AppText>
        <AppText size="xs" style={styles.subtitle}>
          {t('viewInstructions')}
        </AppText>
      </View>
      <ChevronRightIcon size={18} color={greys.muted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10.5,
    marginHorizontal: 14,
    marginVertical: 7,
    padding: 12,
    borderRadius: 18,
    backgroundColor: '#fff',
    boxShadow: '0px 2px 8px rgba(15, 23, 42, 0.06)',
  },
  pressed: { opacity: 0.85 },
  texts: { flex: 1, gap: 2 },
  title: { fontWeight: '600', color: greys.ink },
  subtitle: { color: greys.muted },
});
