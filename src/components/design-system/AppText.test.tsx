import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { AppText, type AppTextProps } from './AppText';
import { getTextOpticalCenterOffset } from './typography';

const REGULAR = 'PlusJakartaSans';
const MEDIUM = 'PlusJakartaSansMedium';
const SEMIBOLD = 'PlusJakartaSansSemiBold';
const BOLD = 'PlusJakartaSansBold';
const title = { testID: 'deal-title-text' };

test.each<[string, AppTextProps, string, number | undefined, number | undefined]>([
  ['small text', { size: 19 }, REGULAR, 19, undefined],
  ['large text is bold and tight', { size: 20 }, BOLD, 20, -0.8],
  ['a large step of the scale', { size: '2xl' }, BOLD, 24, -0.96],
  ['a weight chooses the face', { size: 'lg', style: { fontWeight: 'bold' } }, BOLD, 18, undefined],
  ['a weight wins over large text', { size: 'xl', style: { fontWeight: '400' } }, REGULAR, 20, -0.8],
  ['a weight written as a number', { style: { fontWeight: 700 } }, REGULAR, 16, undefined],
  ['a deal title', title, SEMIBOLD, 16, undefined],
  ['a large deal title', { ...title, size: '3xl' }, BOLD, 30, -1.2],
  ['a deal title with a weight', { ...title, style: { fontWeight: '500' } }, MEDIUM, 16, undefined],
  [
    'another family',
    { style: { fontFamily: 'PlusJakartaSansItalic' } },
    'PlusJakartaSansItalic',
    16,
    undefined,
  ],
  ["the caller's size", { size: 'xl', style: { fontSize: 15 } }, BOLD, 15, -0.8],
  ['a step outside the scale', { size: '5xl' as 'xl' }, REGULAR, undefined, undefined],
])('%s', (_, props, fontFamily, fontSize, letterSpacing) => {
  render(<AppText {...props}>Deals</AppText>);
  const style = StyleSheet.flatten(screen.getByText('Deals').props.style);
  expect(style).toMatchObject({ fontFamily });
  expect([style.fontSize, style.letterSpacing]).toEqual([fontSize, letterSpacing]);
});

test.each([
  [24, 30, -0.5],
  [16, 24, -2.5],
  [12, 16, -1],
  [20, 28, -2],
])('%d point text in a line of %d moves by %d', (fontSize, lineHeight, offset) => {
  expect(getTextOpticalCenterOffset(fontSize, lineHeight)).toBe(offset);
});
