import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLogoConfig } from '@/stores/app-config-store';

import { AppText } from '../AppText';
import { KorvantaWordmark } from '../artwork/KorvantaWordmark';
import { CachedImage } from '../CachedImage';
import { tints } from '../tints';

/** The logo that the team has set, else the app's own. One that does not load is replaced by the name in type. */
export function HeaderLogo() {
  const { imageUrl } = useLogoConfig();
  const [failed, setFailed] = useState(false);
  return (
    <View accessible accessibilityRole="image" accessibilityLabel="Korvanta">
      {!imageUrl ? (
        <View style={styles.logo}>
          <KorvantaWordmark width={124} />
        </View>
      ) : failed ? (
        <AppText size="3xl" numberOfLines={1} style={styles.name}>
          <AppText size="3xl" style={[styles.name, styles.initial]}>
            K
          </AppText>
          orvanta
        </AppText>
      ) : (
        <CachedImage
          source={imageUrl}
          contentFit="contain"
          style={styles.logo}
          onError={() => setFailed(true)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { width: 124, height: 32, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 26.25, lineHeight: 31.5, fontWeight: '900', color: '#000000' },
  initial: { color: tints.orange },
});
