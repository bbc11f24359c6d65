import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { IconAction, type IconActionProps } from '../icon-action';
import { Heart, X } from '../icons';
import { doNothing } from './exampleParts';
import { greys } from '../greys';

const SMALL_TO_LARGE = [32, 38, 46];

export default function IconActionExample() {
  const t = useTranslations('native.designSystem');
  const close = useTranslations('common')('close');
  return (
    <View style={styles.stages}>
      {SMALL_TO_LARGE.map((size) => (
        <Stage key={size} size={size} accessibilityLabel={close}>
          <X size={Math.max(16, size - 20)} color={greys.ink} />
        </Stage>
      ))}
      <Stage dark size={40} accessibilityLabel={close}>
        <X size={20} color="white" />
      </Stage>
      <Stage accessibilityLabel={t('iconActionFavorite')} accessibilityState={{ selected: true }}>
        <Heart size={18} color="#ef4444" fill="#ef4444" />
      </Stage>
      <Stage dark raised size={64} accessibilityLabel={close}>
        <X size={34} color="white" />
      </Stage>
      <Stage disabled accessibilityLabel={t('iconActionDisabled')} accessibilityState={{ disabled: true }}>
        <X size={18} color={greys.muted} />
      </Stage>
    </View>
  );
}

function Stage({ dark = false, ...action }: IconActionProps & { dark?: boolean }) {
  return (
    <View style={[styles.stage, dark && styles.dark]}>
      <IconAction tone={dark ? 'dark' : 'light'} onPress={doNothing} {...action} />
    </View>
  );
}

const styles = StyleSheet.create({
  stages: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  stage: { padding: 12 },
  dark: { borderRadius: 18, backgroundColor: '#34383F' },
});
