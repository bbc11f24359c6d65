import { sendAndMakeSure } from './lostAnswers';

const lost = new Error('Network request failed');
const answered = (statusCode: number) => Object.assign(new Error('No'), { statusCode });
const found = async () => 'stored';

test.each<[string, unknown, () => Promise<string | false>, boolean]>([
  ['a lost answer to what was stored', lost, found, true],
  ["a table's lost answer", { code: '', message: 'Failed to fetch' }, found, true],
  ['a row that the table holds already', { code: '23505', message: 'duplicate key' }, found, true],
  ["a gateway's time-out", answered(504), found, true],
  ['a refusal', answered(403), found, false],
  ["a table's refusal", { code: '42501', message: 'no' }, found, false],
  ['a request that never arrived', lost, async () => false, false],
  ['a look that fails too', lost, () => Promise.reject(new Error('Again')), false],
  ['a look that stays silent', lost, () => new Promise(() => {}), false],
])('%s', async (_, failure, findStored, isSaved) => {
  jest.useFakeTimers();
  const outcome = sendAndMakeSure(() => Promise.reject(failure), findStored).catch((thrown) => thrown);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await outcome).toBe(isSaved ? 'stored' : failure);
});
