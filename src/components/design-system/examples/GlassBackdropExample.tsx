import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { ExampleStack } from './exampleParts';
import { FilterGlassBackdrop } from '../glass/FilterGlassBackdrop';
import { PinnedGlassBackdrop } from '../glass/PinnedGlassBackdrop';

export default function GlassBackdropExample() {
  return (
    <ExampleStack>
      <Sample title="progressive">
        <FilterGlassBackdrop style={styles.backdrop} />
      </Sample>
      <Sample title="pinned, #FFEDD5">
        <PinnedGlassBackdrop
          statusBarStrip
          surfaceColor="#FFEDD5"
          bleed={44}
          controlsBottomPadding={8}
          style={styles.backdrop}
        />
      </Sample>
      <Sample title="no veil">
        <FilterGlassBackdrop variant="pinned" showSurfaceVeil={false} style={styles.backdrop} />
      </Sample>
    </ExampleStack>
  );
}

function Sample({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.titled}>
      <AppText size="sm">{title}</AppText>
      <View style={styles.sample}>
        <AppText size="sm" style={styles.text}>
          {TEXT.repeat(6)}
        </AppText>
        {children}
      </View>
    </View>
  );
}

const TEXT = 'Wireless headphones at half the price, a blender, running shoes and two hundred more deals. ';

const styles = StyleSheet.create({
  sample: { height: 150, overflow: 'hidden', borderRadius: 12, padding: 12, backgroundColor: '#F4F5F7' },
  text: { color: '#EA580C', lineHeight: 20 },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: 110 },
  titled: { gap: 6 },
});
