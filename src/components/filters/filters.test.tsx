import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';

import { type Filters, useFilters } from '@/hooks/useFilters';
import { renderScreen } from '@/testing/renderScreen';

import { ScreenFilters } from './ScreenFilters';
import { SizeFilterOptions } from './SizeFilterOptions';

jest.mock('@/components/design-system/SheetTextInput', () => ({
  SheetTextInput: jest.requireActual('react-native').TextInput,
}));
jest.mock('@/hooks/useMarketplace', () => ({
  useMarketplaceCapabilities: () => ({ retailer_status: { ebay: 'admin' } }),
}));

test('a screen starts from its link, hides what may not be shown, and is reset to its own filters', () => {
  const seen: Filters[] = [];
  function Reader() {
    const filters = useFilters();
    useEffect(() => void seen.push(filters), [filters]);
    return null;
  }
  renderScreen(
    <ScreenFilters
      initialFilters={{ categories: ['Tech'], sortBy: 'newest' }}
      urlParams={{ sortBy: 'discount', categories: undefined }}
    >
      <Reader />
    </ScreenFilters>,
  );
  const own = { categories: ['Tech'], sortBy: 'discount' };
  expect(seen[0]?.values).toMatchObject(own);

  act(() => seen[0]?.setValues({ sortBy: 'discount' }));
  expect(seen).toHaveLength(1);
  act(() => seen[0]?.setValues({ categories: [], store: 'ebay', preferredSizes: ['M'] }));
  expect(seen.at(-1)?.values).toMatchObject({ categories: [], store: 'all', preferredSizes: [] });
  act(() => seen.at(-1)?.resetFilters());
  expect(seen.at(-1)?.values).toMatchObject(own);
  expect(seen.at(-1)?.resetChanges).toBeNull();

  // What the screen offers is no filter.
  act(() => seen.at(-1)?.setValues({ subcategories: ['Audio'] }));
  expect(seen.at(-1)?.resetChanges).toBeNull();
  act(() => seen.at(-1)?.setValues({ sortBy: 'newest' }));
  expect(seen.at(-1)?.resetChanges).toBe('order');
  act(() => seen.at(-1)?.setValues({ minRating: 4 }));
  expect(seen.at(-1)?.resetChanges).toBe('deals');
  act(() => seen.at(-1)?.resetFilters());
  expect(seen.at(-1)?.values).toMatchObject({ ...own, subcategories: ['Audio'] });
});

test('sizes are picked and typed up to the limit, and can still be removed', () => {
  function Sizes() {
    const [sizes, setSizes] = useState(['m', ...'0 2 4 6 8 10 12'.split(' ')]);
    return <SizeFilterOptions value={sizes} onChange={setSizes} />;
  }
  renderScreen(<Sizes />);
  expect(screen.getByRole('checkbox', { name: 'M' })).toBeChecked();
  fireEvent.press(screen.getByRole('checkbox', { name: 'L' }));
  fireEvent.press(screen.getByText('Add another size'));
  fireEvent.changeText(screen.getByLabelText('Enter a size'), ' 36DDD ');
  fireEvent.press(screen.getByText('Add'));
  expect(screen.getByRole('checkbox', { name: 'XL' })).toBeDisabled();

  fireEvent.press(screen.getByLabelText('Remove size 36DDD'));
  expect(screen.getByRole('checkbox', { name: 'XL' })).toBeEnabled();
});
