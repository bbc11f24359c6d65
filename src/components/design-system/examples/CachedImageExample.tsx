import { StyleSheet } from 'react-native';

import { IMAGE_URLS } from '@korvanta/constants';

import { AppText } from '../AppText';
import { CachedImage, CachedImageBackground } from '../CachedImage';
import { ExampleStack } from './exampleParts';
import { greys } from '../greys';

export default function CachedImageExample() {
  return (
    <ExampleStack>
      <CachedImage source={IMAGE_URLS.trophy} style={styles.box} />
      <CachedImage source={{ uri: IMAGE_URLS.communityMascotWave }} contentFit="cover" style={styles.box} />
      <CachedImageBackground source={IMAGE_URLS.goldConfetti} resizeMode="cover" style={styles.box}>
        <AppText style={styles.caption}>On top of a picture</AppText>
      </CachedImageBackground>
      <CachedImage source="" style={[styles.box, styles.empty]} />
    </ExampleStack>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', height: 160, borderRadius: 18, overflow: 'hidden' },
  empty: { height: 40, borderWidth: 1, borderColor: greys.line },
  caption: { padding: 12, fontWeight: '700' },
});
