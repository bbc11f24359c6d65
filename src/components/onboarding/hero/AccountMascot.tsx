import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { CachedImage } from '@/components/design-system/CachedImage';
import { Entrance } from '@/components/design-system/Entrance';

import { RISE } from './heroParts';
import { useFloat } from '../shared/useFloat';

const PICTURE = require('../../../../assets/images/onboarding/mascot/account.png');

export function AccountMascot({ live }: { live: boolean }) {
  const float = useFloat(live, { height: 2, legMs: 1800 });
  return (
    <Entrance y={RISE} duration={420} testID="onboarding-account-mascot">
      <Animated.View style={float}>
        <CachedImage source={PICTURE} showLoadingPlaceholder={false} style={styles.picture} />
      </Animated.View>
    </Entrance>
  );
}

const styles = StyleSheet.create({ picture: { width: (168 * 182) / 360, height: 168 } });
