import { runInThisContext } from 'node:vm';

/** For tests: Node's own fetch. The phone's test environment puts one in its place that reaches no server. */
export const nodeFetch = runInThisContext('fetch') as typeof fetch;
