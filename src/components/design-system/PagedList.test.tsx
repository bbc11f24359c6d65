import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { PagedList } from './PagedList';

test('it opens with one page, and reports it and draws ahead once it is laid out', () => {
  const onPageChange = jest.fn();
  render(
    <PagedList
      items={['one', 'two', 'three', 'four', 'five']}
      renderPage={(item) => <Text>{`Page ${item}`}</Text>}
      pageHeight={100}
      onPageChange={onPageChange}
      testID="pager"
    />,
  );
  expect(screen.getAllByText(/Page/)).toHaveLength(1);

  fireEvent(screen.getByTestId('pager'), 'contentSizeChange', 390, 500);
  expect(screen.getAllByText(/Page/)).toHaveLength(3);
  expect(onPageChange.mock.calls).toEqual([['one', 0]]);
});
