import { HugeiconsIcon } from '@hugeicons/react-native';
import { render, screen } from '@testing-library/react-native';

import * as registry from './iconRegistry';
import { getPlatformShareIcon, Heart, IOSShareIcon, Share2 } from './icons';

jest.mock('@hugeicons/react-native', () => ({ HugeiconsIcon: jest.fn(() => null) }));

const handed = () => jest.mocked(HugeiconsIcon as unknown as jest.Mock).mock.lastCall?.[0];

test("the set's icons have a firm stroke unless told otherwise, and take a fill", () => {
  render(<Heart fill="#EF4444" />);
  expect(handed()).toMatchObject({ strokeWidth: 2.25, fill: '#EF4444' });
  render(<Heart strokeWidth={0} />);
  expect(handed()).toMatchObject({ strokeWidth: 0 });
});

test("the registry's icons leave the stroke to the drawing, and an empty fill is none", () => {
  render(<registry.Heart fill="" />);
  expect(handed()).toMatchObject({ size: 24, strokeWidth: undefined });
  expect(handed()).not.toHaveProperty('fill');
});

test.each(['Gift', 'heart', 'toString'])('the registry draws nothing for "%s"', (name) => {
  render(<registry.Icon name={name} />);
  expect(screen.toJSON()).toBeNull();
});

test('people share with the icon of their platform', () => {
  expect(getPlatformShareIcon('ios')).toBe(IOSShareIcon);
  expect(getPlatformShareIcon('')).toBe(Share2);
});
