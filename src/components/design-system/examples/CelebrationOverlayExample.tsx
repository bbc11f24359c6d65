import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { Trophy } from '../icons';
import { CELEBRATION_HERO_SIZE, CelebrationHero } from '../popup/celebration-hero';
import { type CelebrationHandle, CelebrationOverlay } from '../popup/celebration-overlay';
import { PrimaryAction } from '../primary-action';

export default function CelebrationOverlayExample() {
  const t = useTranslations('native.designSystem');
  const overlay = useRef<CelebrationHandle>(null);
  return (
    <>
      <PrimaryAction label={t('popupLargeTitle')} size="medium" onPress={() => overlay.current?.present()} />
      <CelebrationOverlay ref={overlay} testID="example-celebration">
        {(progress) => <Moment progress={progress} onDone={() => overlay.current?.dismiss()} />}
      </CelebrationOverlay>
    </>
  );
}

function Moment({ progress, onDone }: { progress: SharedValue<number>; onDone: () => void }) {
  const t = useTranslations('native.designSystem');
  const grow = useAnimatedStyle(() => ({ transform: [{ scale: progress.get() }] }));
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  return (
    <CelebrationHero
      hero={
        <View style={styles.medal}>
          <Trophy size={96} color="white" />
        </View>
      }
      eyebrow={t('catalog.usageLocations.badgeCelebrations')}
      title={t('popupLargeTitle')}
      description={t('popupLargeBody')}
      actions={
        <View style={styles.actions}>
          <PrimaryAction label={t('popupLargeAction')} variant="orange" onPress={onDone} />
        </View>
      }
      heroStyle={grow}
      contentStyle={fade}
      actionsStyle={fade}
    />
  );
}

const styles = StyleSheet.create({
  medal: {
    width: CELEBRATION_HERO_SIZE,
    height: CELEBRATION_HERO_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CELEBRATION_HERO_SIZE / 2,
    backgroundColor: '#FB7118',
  },
  actions: { width: '100%', maxWidth: 440, alignSelf: 'center', paddingHorizontal: 28 },
});
