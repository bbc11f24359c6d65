import { AppState, type AppStateStatus } from 'react-native';

import { holdPrompts, noteArrival, PROMPT_PAUSE_MS, takePromptTurn, waitForPromptTurn } from './promptTurn';

const listeners = new Set<(state: AppStateStatus) => void>();
function setAppState(state: AppStateStatus) {
  AppState.currentState = state;
  listeners.forEach((listener) => listener(state));
}
const pause = () => jest.advanceTimersByTime(PROMPT_PAUSE_MS);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  setAppState('active');
});

test('one has the turn at a time, and giving it back twice does not end the next one’s', () => {
  const first = takePromptTurn();
  expect(takePromptTurn()).toBeNull();
  first?.();
  const second = takePromptTurn();
  first?.();
  expect([second, takePromptTurn()]).toEqual([expect.any(Function), null]);
  second?.();
});

test('the first sheet of a turn has come by itself; those that follow from its answer, or from a press, have not', () => {
  expect(noteArrival()).toBe(false);
  const turn = takePromptTurn();
  expect([noteArrival(), noteArrival()]).toEqual([true, false]);
  turn?.();
});

test('a tutorial that is due keeps the turn for itself, but not over a sheet', () => {
  const [tutorial, sheet] = [holdPrompts('tutorial'), holdPrompts('sheet')];
  expect(takePromptTurn('tutorial')).toBeNull();
  sheet();
  expect(takePromptTurn()).toBeNull();
  const turn = takePromptTurn('tutorial');
  expect(turn).not.toBeNull();
  turn?.();
  tutorial();
});

test('those who wait get their turns in order: not in the background, not between two sheets', () => {
  const shown: string[] = [];
  const menu = holdPrompts('sheet');
  const wait = (name: string) => waitForPromptTurn(() => shown.push(name));
  const [popup, withdrawn, survey] = [wait('popup'), wait('withdrawn'), wait('survey')];

  menu();
  withdrawn();
  const nextSheet = holdPrompts('sheet');
  pause();
  setAppState('background');
  nextSheet();
  pause();
  expect(shown).toEqual([]);

  setAppState('active');
  pause();
  expect(shown).toEqual(['popup']);
  popup();
  pause();
  expect(shown).toEqual(['popup', 'survey']);
  survey();
  expect(listeners.size).toBe(0);
});
