import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { InEnglish } from '@/testing/InEnglish';

import { DesignSystemModuleScreen } from './DesignSystemModuleScreen';

// Loaded on demand, which the test runner cannot do.
jest.mock('../examples/DesignSystemExample', () => ({ DesignSystemExample: () => null }));

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

function open(slug?: string) {
  const onReturnToCatalog = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <InEnglish>
        <DesignSystemModuleScreen slug={slug} onReturnToCatalog={onReturnToCatalog} />
      </InEnglish>
    </SafeAreaProvider>,
  );
  return onReturnToCatalog;
}

test('the places that use a component fold out and in', () => {
  open('text-link');
  const link = screen.getByRole('link', { name: 'View usages' });
  fireEvent.press(link);
  expect(screen.getAllByText(/^• /)).toHaveLength(8);
  expect(link).toBeExpanded();
  fireEvent.press(link);
  expect(screen.queryByText(/^• /)).toBeNull();
});

test.each([[undefined], ['Text-Link']])('an unknown component (%s) leads back to the catalog', (slug) => {
  const onReturnToCatalog = open(slug);
  fireEvent.press(screen.getByRole('button', { name: 'Return to catalog' }));
  expect(onReturnToCatalog).toHaveBeenCalledTimes(1);
});
