import { getCurrentUserId, supabase } from '@/lib/supabase';

import {
  buildSurveySubmission,
  defaultSurveyConfig,
  parseSurveyConfig,
  parseSurveyTargeting,
} from './powerUserSurvey';
import { submitPowerUserSurveyToServer } from './surveyBonusSpin';

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() }, getCurrentUserId: jest.fn() }));

const select = { id: 'stores', type: 'select', label: 'Where?', options: ['A', 'B'] };

test.each<[string, object[], boolean]>([
  ['a plain choice', [select], true],
  ['no question', [], false],
  ['an id twice', [select, select], false],
  ['a reserved id', [{ ...select, id: 'constructor' }], false],
  ['a capital in the id', [{ ...select, id: 'Stores' }], false],
  ['a hint of null', [{ ...select, hint: null }], false],
  ['equal options', [{ ...select, options: ['A', 'A'] }], false],
  ['a blank option', [{ ...select, options: [' '] }], false],
  ['multiple as a text', [{ ...select, multiple: 'no' }], false],
])('a survey with %s', (_, questions, isValid) => {
  expect(parseSurveyConfig({ version: '2', questions }) !== null).toBe(isValid);
});

test.each([0, 2.5, '5'])('a minimum of %p spins gives way to the default', (minSpins) => {
  expect(parseSurveyTargeting({ targeting: { enabled: false, minSpins } })).toEqual({
    enabled: false,
    minSpins: 3,
  });
});

const submission = buildSurveySubmission(
  defaultSurveyConfig(String),
  { stores: ['Target', 'Mars'], ideas: ' Tea ' },
  'spin_wheel',
);

test('answers are trimmed and held to the options', () => {
  expect(submission).toMatchObject({ stores: ['Target'], ideas: 'Tea', favorite: '' });
});

test.each([
  ['the same shopper', 'mia', 1],
  ['nobody else', 'theo', 0],
])('a late answer is no failure, and its spin is told to %s', async (_, nextUser, calls) => {
  jest.useFakeTimers();
  jest.mocked(getCurrentUserId).mockResolvedValueOnce('mia').mockResolvedValueOnce(nextUser);
  const granted = { data: { ok: true, bonusSpinAvailable: true } };
  jest
    .mocked(supabase.rpc)
    .mockReturnValue(new Promise((resolve) => setTimeout(resolve, 12_000, granted)) as never);
  const onLateGrant = jest.fn();
  const outcome = submitPowerUserSurveyToServer(submission, { onLateGrant });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await outcome).toEqual({ bonusSpinGranted: false, failed: false });
  await jest.advanceTimersByTimeAsync(2000);
  expect(onLateGrant).toHaveBeenCalledTimes(calls);
  jest.useRealTimers();
});
