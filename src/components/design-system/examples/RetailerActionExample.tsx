/*
 * Shows the retailer button as it normally looks, then loading, expired and disabled, with the
 * same retailer and handler throughout.
 */
import { RetailerAction } from '../RetailerAction';
import { doNothing, ExampleStack } from './exampleParts';

export default function RetailerActionExample() {
  const retailer = { retailerName: 'Amazon', onPress: doNothing };
  return (
    <ExampleStack>
      <RetailerAction {...retailer} />
      <RetailerAction {...retailer} loading />
      <RetailerAction {...retailer} expired />
      <RetailerAction {...retailer} disabled />
    </ExampleStack>
  );
}
