import { StyleSheet, View } from 'react-native';

import { CachedImage } from '../CachedImage';
import { LinearGradient } from '../LinearGradient';
import { tints } from '../tints';

/** The poster, darkened so that what lies on it can be read; the brand's dark orange without one. */
export function PosterBackdrop({ posterUrl }: { posterUrl?: string }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.ground]}>
      {posterUrl && <CachedImage source={posterUrl} contentFit="cover" style={StyleSheet.absoluteFill} />}
      <LinearGradient
        colors={['rgba(0,0,0,0.18)', 'rgba(0,0,0,0.05)', 'rgba(0,0,0,0.58)']}
        locations={[0, 0.4, 1]}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: tints.deepOrange, pointerEvents: 'none' } });
