import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { GlassPill } from '../GlassPill';
import { Sparkles } from '../icons';
import { doNothing, ExampleRow } from './exampleParts';
import { greys } from '../greys';

export default function GlassPillExample() {
  const t = useTranslations('native.designSystem');
  return (
    <ExampleRow>
      <GlassPill onPress={doNothing}>
        <Sparkles size={16} color="#F97316" />
        <AppText size="sm" style={styles.label}>
          {t('pillDefault')}
        </AppText>
      </GlassPill>
      <GlassPill compact onPress={doNothing} contentStyle={styles.compact}>
        <AppText size="sm" style={styles.label}>
          {t('filter')}
        </AppText>
      </GlassPill>
      <GlassPill active onPress={doNothing}>
        <AppText size="sm" style={styles.label}>
          {t('filterSheetClear')}
        </AppText>
      </GlassPill>
    </ExampleRow>
  );
}

const styles = StyleSheet.create({
  label: { fontWeight: '600', color: greys.ink },
  compact: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 14 },
});
