import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';

/** As wide as the text, and as high as the picture turns out to be. */
export function MarkdownImage({ uri, alt }: { uri: string; alt: string }) {
  const [aspectRatio, setAspectRatio] = useState(16 / 9);
  return (
    <View style={[styles.box, { aspectRatio }]}>
      <CachedImage
        accessible
        source={uri}
        accessibilityLabel={alt}
        style={StyleSheet.absoluteFill}
        onLoad={({ nativeEvent: { width, height } }) =>
          width > 0 && height > 0 && setAspectRatio(width / height)
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', marginVertical: 8, borderRadius: 8, overflow: 'hidden', backgroundColor: greys.line },
});
