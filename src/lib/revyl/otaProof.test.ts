import { decideRevylOtaProof } from './otaProof';

const ID = '0a1b2c3d-0000-4000-8000-00000000000a';
const FACTS = { expected: ID, observed: null, expectedRuntime: '1.2', observedRuntime: '1.2', checked: true };
const onRuntime = (runtime: string) => ({ expectedRuntime: runtime, observedRuntime: runtime, observed: ID });

test.each([
  [{ expected: '00000000-0000-0000-0000-000000000000' }, 'invalid-expected'],
  [{ expected: ID.toUpperCase() }, 'invalid-expected'],
  [{ observedRuntime: '1.3', observed: ID }, 'runtime-mismatch'],
  [onRuntime('1.0.0'), 'runtime-mismatch'],
  [onRuntime('A'.repeat(40)), 'pass'],
  [{ checked: false }, 'check'],
  [{}, 'no-update'],
  [{ availableUpdateId: 'another' }, 'unexpected-update'],
  [{ availableUpdateId: ID }, 'fetch'],
])('%j is %s', (facts, decision) => expect(decideRevylOtaProof({ ...FACTS, ...facts })).toBe(decision));
