import { type Href, router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { openWhenNoneLeaves } from '@/components/design-system/leavingWindows';
import { takePromptTurn } from '@/lib/prompts/promptTurn';

import { RootStack } from './RootStack';

jest.mock('./ModalPage', () => jest.requireActual('./ModalPage.ios'));

// The stack names more routes than a test needs, and the router says so.
jest.spyOn(console, 'warn').mockImplementation(() => {});
const Screen = () => null;

test('on an iPhone prompts and windows wait until the modal page that would hide them is left and has slid away', () => {
  jest.useFakeTimers();
  renderRouter({ _layout: RootStack, index: Screen, giveaway: Screen, article: Screen });
  act(() => router.push('/giveaway' as Href));
  act(() => router.push('/article' as Href));
  expect(takePromptTurn()).toBeNull();
  act(() => router.back());
  act(() => router.back());
  expect(takePromptTurn()).toBeNull();
  const open = jest.fn();
  openWhenNoneLeaves(open);
  expect(open).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(open).toHaveBeenCalledTimes(1);
  expect(takePromptTurn()).not.toBeNull();
});
