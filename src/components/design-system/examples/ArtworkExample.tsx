import { StyleSheet, View } from 'react-native';

import { ExampleRow, ExampleStack } from './exampleParts';
import { KorvantaMark } from '../artwork/KorvantaMark';
import { KorvantaWordmark } from '../artwork/KorvantaWordmark';
import { Mascot, MASCOT_POSES } from '../artwork/Mascot';

export default function ArtworkExample() {
  return (
    <ExampleStack gap={16}>
      <View style={styles.line}>
        <KorvantaMark size={48} />
        <KorvantaWordmark width={186} />
      </View>
      <View style={[styles.line, styles.orange]}>
        <KorvantaMark size={48} tone="white" />
        <KorvantaWordmark width={186} color="#FFFFFF" />
      </View>
      <ExampleRow>
        {MASCOT_POSES.map((pose) => (
          <Mascot key={pose} pose={pose} />
        ))}
      </ExampleRow>
    </ExampleStack>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  orange: { backgroundColor: '#FF6523', borderRadius: 18 },
});
