import type { ApiClient } from '../client';
import { BackendError } from '../errors';

/** Each operation of a group, still to be given the client that it calls. */
type EndpointTable = Readonly<Record<string, (client: ApiClient) => unknown>>;

type BoundEndpoints<Table extends EndpointTable> = {
  readonly [Name in keyof Table]: ReturnType<Table[Name]>;
};

/** The client's own failures have their types; a raw one comes from an answer of a form that cannot be read. */
function typedFailure(error: unknown): never {
  if (!(error instanceof TypeError)) throw error;
  throw new BackendError('Backend answered in a form that cannot be read', 502, undefined, error);
}

function withTypedFailures(operation: unknown): unknown {
  if (typeof operation !== 'function') return operation;
  return (...args: unknown[]) => {
    const answer: unknown = operation(...args);
    return answer instanceof Promise ? answer.catch(typedFailure) : answer;
  };
}

export function bindEndpoints<Table extends EndpointTable>(
  table: Table,
  client: ApiClient,
): BoundEndpoints<Table> {
  return Object.fromEntries(
    Object.entries(table).map(([name, create]) => [name, withTypedFailures(create(client))]),
  ) as BoundEndpoints<Table>;
}
