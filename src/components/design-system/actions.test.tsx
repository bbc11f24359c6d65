import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { FavoritesContext, type Favorites } from '@/hooks/useFavorites';
import { InEnglish } from '@/testing/InEnglish';

import { FavoriteCtaButton } from './FavoriteCtaButton';
import { PrimaryAction, type PrimaryActionProps } from './primary-action';
import { PromoCodeAction, type PromoCodeActionProps } from './PromoCodeAction';
import { RadioCard } from './radio-card';

const show = (element: ReactElement) => render(<InEnglish>{element}</InEnglish>);

test.each<[string, Partial<PrimaryActionProps>, number]>([
  ['Save', {}, 1],
  ['Save', { loadingLabel: 'Saving' }, 1],
  ['Save', { disabled: true }, 0],
  ['Save', { loading: true }, 0],
  ['Saving', { loading: true, loadingLabel: 'Saving' }, 0],
])('a primary action reads "%s" with %o', (name, props, presses) => {
  const onPress = jest.fn();
  show(<PrimaryAction label="Save" {...props} onPress={onPress} />);
  const button = screen.getByRole('button', { name });
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(button.props.accessibilityState).toMatchObject({ busy: !!props.loading, disabled: presses === 0 });
});

const verification = (status: 'verifying' | 'verified' | 'user-verified' | 'invalid') => ({
  verification: { status, label: 'Checked' },
});

test.each<[string, Partial<PromoCodeActionProps>, number]>([
  ['Copy Code: save20', {}, 1],
  ['Copied: save20', { copied: true }, 1],
  ['Checked. Copy Code: save20', verification('verified'), 1],
  ['Checked. Copied: save20', { ...verification('user-verified'), copied: true }, 1],
  ['Checked. Copy Code: save20', verification('invalid'), 0],
  ['Checked: save20', verification('verifying'), 0],
  ['Copy Code: save20', { disabled: true }, 0],
])('a promo code is spoken as "%s" with %o', (name, props, presses) => {
  const onPress = jest.fn();
  show(<PromoCodeAction code="save20" {...props} onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name }));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('a chosen radio card can be pressed again and speaks its description', () => {
  const onPress = jest.fn();
  show(<RadioCard label="Newest" description="First in" icon={() => null} selected onPress={onPress} />);
  const card = screen.getByRole('radio', { name: 'Newest. First in' });
  expect(card).toBeChecked();
  fireEvent.press(card);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a heart follows once, however often it is pressed, and is ready again after a failure', async () => {
  let fail = (_: Error) => {};
  const toggleFavorite = jest.fn(() => new Promise<void>((_, reject) => (fail = reject)));
  const favorites = { isFavorite: () => false, toggleFavorite } as unknown as Favorites;
  show(
    <FavoritesContext value={favorites}>
      <FavoriteCtaButton type="brand" slug="northwind" name="Northwind" />
    </FavoritesContext>,
  );
  const heart = screen.getByRole('button', { name: 'Favorite this Brand' });
  fireEvent.press(heart);
  fireEvent.press(heart);
  expect(toggleFavorite.mock.calls).toEqual([[{ type: 'brand', slug: 'northwind', name: 'Northwind' }]]);
  await act(async () => fail(new Error('offline')));
  fireEvent.press(heart);
  expect(toggleFavorite).toHaveBeenCalledTimes(2);
});
