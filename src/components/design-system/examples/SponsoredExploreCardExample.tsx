import { SponsoredExploreCardView } from '@/components/interstitials/sponsored-explore-card';
import { IMAGE_URLS } from '@korvanta/constants/mediaAddresses';

import { doNothing } from './exampleParts';

const CARD = {
  brand: 'Hollowbrook',
  headline: 'Better mornings',
  offer: '40% off coffee makers',
  image_url: IMAGE_URLS.trophy,
};

export default function SponsoredExploreCardExample() {
  return <SponsoredExploreCardView card={CARD} onPress={doNothing} />;
}
