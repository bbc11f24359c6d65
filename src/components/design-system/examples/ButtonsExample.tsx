import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AppButton } from '../AppButton';
import { AppText } from '../AppText';
import { GamifiedCTAButton } from '../GamifiedCTAButton';
import { actionContentStyles, type ActionContentSize, type GamifiedCTAVariant } from '../raisedButtonTokens';
import { doNothing, ExampleStack } from './exampleParts';
import { greys } from '../greys';

const VARIANTS: [GamifiedCTAVariant, string][] = [
  ['black', '#FFFFFF'],
  ['orange', '#FFFFFF'],
  ['neutral', greys.ink],
  ['white', greys.ink],
];
const SIZES = Object.keys(actionContentStyles) as ActionContentSize[];

export default function ButtonsExample() {
  const [loading, setLoading] = useState(false);
  return (
    <ExampleStack>
      {VARIANTS.map(([variant, color]) => (
        <GamifiedCTAButton key={variant} variant={variant} onPress={doNothing}>
          <AppText style={{ fontWeight: '700', color }}>{variant}</AppText>
        </GamifiedCTAButton>
      ))}
      {SIZES.map((size) => (
        <GamifiedCTAButton key={size} contentStyle={actionContentStyles[size]} onPress={doNothing}>
          <AppText style={{ fontWeight: '700', color: '#FFFFFF' }}>{size}</AppText>
        </GamifiedCTAButton>
      ))}
      <View style={styles.pair}>
        {['Zurücksetzen', 'Alle Ergebnisse zeigen'].map((label) => (
          <GamifiedCTAButton key={label} variant="white" style={styles.half} onPress={doNothing}>
            <AppText style={styles.halfLabel}>{label}</AppText>
          </GamifiedCTAButton>
        ))}
      </View>
      <GamifiedCTAButton disabled onPress={doNothing}>
        <AppText style={{ fontWeight: '700', color: '#FFFFFF' }}>disabled</AppText>
      </GamifiedCTAButton>
      <GamifiedCTAButton variant="orange" loading={loading} onPress={() => setLoading(true)}>
        {loading && <ActivityIndicator size="small" color="#FFFFFF" />}
        <AppText style={{ fontWeight: '700', color: '#FFFFFF' }}>{loading ? 'loading' : 'load'}</AppText>
      </GamifiedCTAButton>
      <AppButton label={loading ? 'Stop loading' : 'primary'} onPress={() => setLoading(false)} />
      <AppButton
        label="Datenschutzeinstellungen und Benachrichtigungen übernehmen"
        variant="secondary"
        onPress={doNothing}
      />
      <AppButton label="secondary" variant="secondary" onPress={doNothing} />
      <AppButton label="danger" variant="danger" onPress={doNothing} />
      <AppButton label="loading" loading onPress={doNothing} />
      <AppButton label="disabled" variant="secondary" disabled onPress={doNothing} />
    </ExampleStack>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  halfLabel: { flexShrink: 1, fontWeight: '700', textAlign: 'center', color: greys.ink },
});
