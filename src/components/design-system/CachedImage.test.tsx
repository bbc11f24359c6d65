import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { CachedImage, resolveContentFit, type CachedImageProps } from './CachedImage';
import { looksTheSame } from './cachedImageEquality';

const PICTURE = 'https://media.example/deal.jpg';

test.each<[CachedImageProps, string]>([
  [{}, 'contain'],
  [{ contentFit: 'scale-down' }, 'contain'],
  [{ contentFit: 'fill' }, 'fill'],
  [{ resizeMode: 'stretch' }, 'fill'],
  [{ resizeMode: 'center', contentFit: 'cover' }, 'none'],
])('%j fits as %s', (props, fit) => {
  expect(resolveContentFit(props)).toBe(fit);
});

test.each<[string, CachedImageProps, CachedImageProps, boolean]>([
  ['the same address in another form', { source: PICTURE }, { source: { uri: PICTURE } }, true],
  ['another address', { source: PICTURE }, { source: 'https://media.example/other.jpg' }, false],
  [
    'equal styles',
    { style: [{ width: 1 }, [{ height: 2 }]] },
    { style: [{ width: 1 }, [{ height: 2 }]] },
    true,
  ],
  ['one style more', { style: { width: 1 } }, { style: { width: 1, height: 2 } }, false],
  ['another spoken text', { accessibilityLabel: 'Shoe' }, { accessibilityLabel: 'Hat' }, true],
  ['another handler', { onLoad: () => {} }, { onLoad: () => {} }, false],
])('%s: looks the same is %4$s', (_, before, after, same) => {
  expect(looksTheSame(before, after)).toBe(same);
});

test('reports a loaded and a failed picture, and the end of both', () => {
  const happened: unknown[] = [];
  render(
    <CachedImage
      source={PICTURE}
      testID="picture"
      onLoad={(event) => happened.push(event)}
      onError={() => happened.push('failed')}
      onLoadEnd={() => happened.push('end')}
    />,
  );
  const picture = screen.getByTestId('picture');
  fireEvent(picture, 'load', { nativeEvent: { source: { width: 40, height: 30 } } });
  fireEvent(picture, 'error', { nativeEvent: { error: 'gone' } });
  expect(happened).toEqual([{ nativeEvent: { width: 40, height: 30 } }, 'end', 'failed', 'end']);
});

test('an address that is missing draws an empty box', () => {
  render(<CachedImage source={{ uri: '' }} testID="picture" style={{ width: 10 }} />);
  expect(screen.queryByTestId('picture')).toBeNull();
  expect(screen.root).toHaveStyle({ width: 10 });
});

test('a reused cell starts afresh with its next item, not with its first', () => {
  const cell = (recycleKey?: string) => (
    <CachedImage source={PICTURE} recycleKey={recycleKey} testID="picture" />
  );
  render(cell());
  const first = screen.getByTestId('picture');
  act(() => screen.rerender(cell('deal 1')));
  expect(screen.getByTestId('picture')).toBe(first);
  act(() => screen.rerender(cell('deal 2')));
  expect(screen.getByTestId('picture')).not.toBe(first);
});
