import { AppEmptyState } from '../empty-states/AppEmptyState';
import { DealsError } from '../empty-states/DealsError';
import { KorvantaEmpty } from '../empty-states/KorvantaEmpty';
import { AlertCircle, RefreshCw, ShoppingBag } from '../icons';
import { doNothing, ExampleStack } from './exampleParts';
import { greys } from '../greys';

export default function EmptyStatesExample() {
  const texts = {
    title: 'Nothing here yet',
    description: 'What you save for later is kept here.',
    actionLabel: 'Find deals',
    onAction: doNothing,
  };
  return (
    <ExampleStack>
      <KorvantaEmpty onResetFilters={doNothing} />
      <DealsError handleRefresh={doNothing} />
      <AppEmptyState {...texts} visual={<ShoppingBag size={42} color="#EA580C" />} />
      <AppEmptyState {...texts} visualTone="neutral" visual={<RefreshCw size={42} color={greys.label} />} />
      <AppEmptyState {...texts} visualTone="error" visual={<AlertCircle size={42} color="#DC2626" />} />
    </ExampleStack>
  );
}
