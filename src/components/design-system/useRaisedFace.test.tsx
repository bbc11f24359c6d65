import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { GamifiedCTAButton } from './GamifiedCTAButton';
import { GAMIFIED_CTA_LIP } from './raisedButtonTokens';

jest.mock('@/hooks/useReducedMotion');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const depth = () => screen.getByTestId('face').props.jestAnimatedStyle.value.transform[0].translateY;
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

function renderFace(reducedMotion = false) {
  jest.mocked(useReducedMotion).mockReturnValue(reducedMotion);
  render(<GamifiedCTAButton testID="face" />);
  return screen.getByTestId('face');
}

test('the face sinks to the bottom, even on a short tap, and comes back', () => {
  const face = renderFace();
  fireEvent(face, 'pressIn');
  wait(20);
  expect(depth()).toBeLessThan(GAMIFIED_CTA_LIP);
  fireEvent(face, 'pressOut');
  const depths = Array.from({ length: 15 }, () => {
    wait(16);
    return depth();
  });
  expect(Math.max(...depths)).toBeGreaterThan(GAMIFIED_CTA_LIP - 0.1);
  expect(depth()).toBe(0);
});

test('the face stays down while loading and rises by itself afterwards', () => {
  renderFace();
  screen.rerender(<GamifiedCTAButton testID="face" loading />);
  wait(20);
  expect(depth()).toBe(GAMIFIED_CTA_LIP);
  screen.rerender(<GamifiedCTAButton testID="face" />);
  wait(250);
  expect(depth()).toBe(0);
});

test('with reduced motion the face never moves', () => {
  fireEvent(renderFace(true), 'pressIn');
  wait(100);
  expect(depth()).toBe(0);
  screen.rerender(<GamifiedCTAButton testID="face" loading />);
  wait(100);
  expect(depth()).toBe(0);
});
