import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { CachedImage } from '@/components/design-system/CachedImage';
import { Entrance } from '@/components/design-system/Entrance';
import { Gift } from '@/components/design-system/icons';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';
import { useMayMove } from '@/hooks/useMayMove';
import { IMAGE_URLS } from '@korvanta/constants';

import { PromoCodeHero } from './PromoCodeHero';
import { TutorialBottomSheetIndex } from './tutorialSlides';
import { OnboardingVideo } from '../shared/OnboardingVideo';
import { useSway } from '../shared/useFloat';

const WAVING = {
  video: require('../../../../assets/videos/korvanta-man-waving.mp4'),
  poster: require('../../../../assets/images/onboarding/waving.png'),
};

/** The picture of one of the first three slides. */
export function LegacyHero({ slideId, active }: { slideId: TutorialBottomSheetIndex; active: boolean }) {
  const live = useMayMove() && active;
  if (slideId > TutorialBottomSheetIndex.PromoCodes) return null;
  return (
    <Entrance key={slideId} duration={320} aria-hidden style={styles.hero}>
      {slideId === TutorialBottomSheetIndex.Welcome && <WelcomeVideoHero live={live} />}
      {slideId === TutorialBottomSheetIndex.Features && (
        <FloatingHeroImage uri={IMAGE_URLS.trophy} float={live} />
      )}
      {slideId === TutorialBottomSheetIndex.PromoCodes && <PromoCodeHero />}
    </Entrance>
  );
}

function WelcomeVideoHero({ live }: { live: boolean }) {
  return (
    <View style={styles.film}>
      <OnboardingVideo {...WAVING} live={live} />
    </View>
  );
}

function FloatingHeroImage({ uri, float }: { uri: string; float: boolean }) {
  const rise = useSway(float, 2200);
  const tilt = useSway(float, 3200);
  const motion = useAnimatedStyle(() => ({
    transform: [{ translateY: 6 - 12 * rise.get() }, { rotate: `${float ? 1.5 - 3 * tilt.get() : 0}deg` }],
  }));
  return (
    <Animated.View style={motion}>
      <CachedImage source={uri} showLoadingPlaceholder={false} style={styles.image} />
    </Animated.View>
  );
}

export function GiftTile() {
  return (
    <Entrance duration={320} style={styles.tile}>
      <Gift size={48} color={ORANGE_CTA_FACE} />
    </Entrance>
  );
}

const styles = StyleSheet.create({
  hero: { marginBottom: 21, pointerEvents: 'none' },
  film: { width: 160, height: 160, alignSelf: 'center', borderRadius: 16, overflow: 'hidden' },
  image: { height: 140, borderRadius: 14 },
  tile: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: '#FFF3EA',
  },
});
