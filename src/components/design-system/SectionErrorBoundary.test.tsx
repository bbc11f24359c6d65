import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { logger } from '@/lib/logger';

import { SectionErrorBoundary } from './SectionErrorBoundary';

function Posts({ isBroken }: { isBroken: boolean }) {
  if (isBroken) throw new Error('no title');
  return <Text>Posts</Text>;
}

const page = (isBroken: boolean, resetKey?: string) => (
  <>
    <Text>Article</Text>
    <SectionErrorBoundary name="related_posts" resetKey={resetKey}>
      <Posts isBroken={isBroken} />
    </SectionErrorBoundary>
  </>
);

test('a section that throws is logged once and stays away, while the page stays, until it shows something else', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const log = jest.spyOn(logger, 'error').mockImplementation(() => {});
  render(page(false));
  expect(screen.getByText('Posts')).toBeTruthy();

  screen.rerender(page(true));
  screen.rerender(page(false));
  expect(screen.queryByText('Posts')).toBeNull();
  expect(screen.getByText('Article')).toBeTruthy();
  expect(log.mock.calls.map(([, message]) => message)).toEqual([
    'Section "related_posts" failed to render: no title',
  ]);

  screen.rerender(page(false, 'another article'));
  expect(screen.getByText('Posts')).toBeTruthy();
});
