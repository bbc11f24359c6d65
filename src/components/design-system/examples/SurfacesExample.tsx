import { StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { BLUR_BACKDROP_INK, BlurBackdrop } from '../BlurBackdrop';
import { Control } from '../Control';
import { GlassControl } from '../GlassControl';
import { GlassSurface } from '../GlassSurface';
import { expoGradientFromJSON, parseLinearGradient } from '../gradients';
import { Heart } from '../icons';
import { LinearGradient } from '../LinearGradient';
import { doNothing, ExampleRow, ExampleStack } from './exampleParts';

const SUNRISE = expoGradientFromJSON(parseLinearGradient('linear-gradient(135deg, #FF6523 10%, #FBBF24)'));

export default function SurfacesExample() {
  return (
    <ExampleStack>
      <GlassSurface borderRadius={18} fill={false} contentStyle={styles.content}>
        <AppText>Glass surface, light</AppText>
      </GlassSurface>
      <View style={styles.dark}>
        <GlassSurface tone="dark" borderRadius={18} fill={false} contentStyle={styles.content}>
          <AppText style={{ color: '#FFFFFF' }}>Glass surface, dark</AppText>
        </GlassSurface>
      </View>
      <GlassControl borderRadius={18} fill={false} contentStyle={styles.content} onPress={doNothing}>
        <AppText>Glass control</AppText>
      </GlassControl>
      <ExampleRow>
        {(['light', 'dark', 'selected', 'filterSelected'] as const).map((tone) => (
          <Control
            key={tone}
            tone={tone}
            fill={false}
            borderRadius={12}
            contentStyle={styles.content}
            onPress={doNothing}
          >
            <AppText size="sm" style={tone === 'dark' && { color: '#FFFFFF' }}>
              {tone}
            </AppText>
          </Control>
        ))}
      </ExampleRow>
      <LinearGradient {...SUNRISE} style={styles.gradient}>
        <BlurBackdrop style={styles.pad}>
          <Heart size={20} color={BLUR_BACKDROP_INK} />
          <AppText size="sm">128</AppText>
        </BlurBackdrop>
      </LinearGradient>
    </ExampleStack>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  dark: { backgroundColor: '#24272D', padding: 16, borderRadius: 18 },
  gradient: { height: 120, borderRadius: 18, alignItems: 'flex-end', padding: 12 },
  pad: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 10, height: 36 },
});
