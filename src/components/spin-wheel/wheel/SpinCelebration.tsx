import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { Confetti } from '@/components/badges/Confetti';
import { AlertText } from '@/components/design-system/AlertText';
import { KorvantaMark } from '@/components/design-system/artwork/KorvantaMark';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useGiveawayConfig } from '@/stores/app-config-store';

/** What a saved spin has brought, over the wheel. */
export function SpinCelebration({ entries, onContinue }: { entries: number; onContinue: () => void }) {
  const t = useTranslations('components.top.dailySpinWheel');
  const { imageUrl, prizeImageUrl, prizeName } = useGiveawayConfig();
  const [area, setArea] = useState<{ width: number; height: number }>();
  const picture = imageUrl || prizeImageUrl;
  const hasWon = entries > 0;
  const winMessage = prizeName
    ? t('celebrationWithPrize', { count: entries, prize: prizeName })
    : t('celebrationNoPrize', { count: entries });

  return (
    <View style={styles.veil} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
      <View style={styles.card} testID="spin-celebration">
        {picture ? (
          <CachedImage source={picture} contentFit="contain" transition={150} style={styles.picture} />
        ) : (
          <KorvantaMark size={70} />
        )}
        <AlertText size="xl" style={styles.title}>
          {t(hasWon ? 'celebrationTitle' : 'noWinTitle')}
        </AlertText>
        <AlertText size="sm" style={styles.message}>
          {hasWon ? winMessage : t('noWinMessage')}
        </AlertText>
        <View style={styles.action}>
          <PrimaryAction size="medium" label={t('celebrationContinue')} onPress={onContinue} />
        </View>
      </View>
      {hasWon && area && <Confetti width={area.width} height={area.height} />}
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    backgroundColor: 'rgba(255,255,255,0.85)',
  },
  card: {
    width: '100%',
    maxWidth: 320,
    alignItems: 'center',
    gap: 8,
    padding: 18,
    borderRadius: 24,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 4px 16px rgba(17,24,39,0.16)',
  },
  picture: { width: 70, height: 70, overflow: 'hidden', borderRadius: 35 },
  title: { textAlign: 'center', color: greys.title },
  message: { textAlign: 'center', color: greys.body },
  action: { alignSelf: 'stretch', marginTop: 4 },
});
