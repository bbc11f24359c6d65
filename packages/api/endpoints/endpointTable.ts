import type { ApiClient } from '../client';

/** Each operation of a group, still to be given the client that it calls. */
export type EndpointTable = Readonly<Record<string, (client: ApiClient) => unknown>>;

export type BoundEndpoints<Table extends EndpointTable> = {
  readonly [Name in keyof Table]: ReturnType<Table[Name]>;
};

export function bindEndpoints<Table extends EndpointTable>(
  table: Table,
  client: ApiClient,
): BoundEndpoints<Table> {
  return Object.fromEntries(
    Object.entries(table).map(([name, create]) => [name, create(client)]),
  ) as BoundEndpoints<Table>;
}
