import { fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { type Favorites, FavoritesContext } from '@/hooks/useFavorites';
import { renderScreen } from '@/testing/renderScreen';

import type { HeaderScrollProps } from '../FavoritesScreenHeader';
import { CollectionsTab } from './CollectionsTab';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

test('fashion, which no market lists among its collections, has its name and leads to its page', () => {
  const followed = { categories: [{ type: 'category', slug: 'fashion' }] } as unknown as Favorites;
  renderScreen(
    <FavoritesContext value={followed}>
      <CollectionsTab collections={[]} scrollProps={{} as HeaderScrollProps} />
    </FavoritesContext>,
    { locale: 'de' },
  );
  fireEvent.press(screen.getByRole('button', { name: 'Mode' }));
  expect(router.push).toHaveBeenCalledWith('/fashion');
});
