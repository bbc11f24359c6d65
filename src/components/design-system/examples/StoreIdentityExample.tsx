import { StoreIdentity } from '@/components/deal-card/StoreIdentity';

import { ExampleStack } from './exampleParts';

export default function StoreIdentityExample() {
  return (
    <ExampleStack>
      <StoreIdentity deal={{ platform: 'amazon' }} size="sm" />
      <StoreIdentity
        deal={{ platform: 'custom', merchant_name: 'Long neighborhood retailer name' }}
        size="md"
      />
    </ExampleStack>
  );
}
