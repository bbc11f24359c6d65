import { useIsFocused } from 'expo-router/react-navigation';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';

import { KorvantaMascot, type MascotPose } from '../marks/KorvantaMascot';
import { COMMUNITY_INK } from '../palette';

interface Props {
  title: string;
  pose: MascotPose;
  height?: number;
  testID: string;
}

export function MascotEmptyState({ title, pose, height = 184, testID }: Props) {
  const isFocused = useIsFocused();
  return (
    <View testID={testID} style={styles.column}>
      <KorvantaMascot pose={pose} height={height} animated={isFocused} />
      <AppText size={17} style={styles.title}>
        {title}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 6, paddingVertical: 20 },
  title: { fontWeight: '700', textAlign: 'center', color: COMMUNITY_INK },
});
