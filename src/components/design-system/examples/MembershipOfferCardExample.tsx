/*
 * Shows the membership offer card in its four variants, alternating between two memberships, with
 * a loading state on one and a fixed width on another. The buttons do nothing.
 */
import { MembershipOfferCard } from '@/components/promotions/MembershipOfferCard';

import { doNothing, ExampleStack } from './exampleParts';

const PRIME = { membership: 'amazon_prime' } as const;
const WALMART = { membership: 'walmart_plus' } as const;
/**
 * Shared by all four cards; onDismiss is left out because just two of them get it.
 */
const ACTIONS = { onPress: doNothing, onInfo: doNothing };

export default function MembershipOfferCardExample() {
  return (
    <ExampleStack>
      <MembershipOfferCard {...ACTIONS} offer={PRIME} variant="compact" onDismiss={doNothing} />
      <MembershipOfferCard {...ACTIONS} offer={WALMART} variant="landscape" loading />
      <MembershipOfferCard {...ACTIONS} offer={PRIME} variant="portrait" width={255} />
      <MembershipOfferCard {...ACTIONS} offer={WALMART} variant="large" onDismiss={doNothing} />
    </ExampleStack>
  );
}
