import type { Procedure } from '../feature';

export type Row = Record<string, unknown>;

export interface Table {
  rows: Row[];
  /** Column (or columns) that tell rows apart; an upsert goes by them, and a second row is refused. */
  key: string | string[];
  /** Who may read: everybody, each shopper the own rows, or only the services themselves. */
  read: 'all' | 'own' | 'nobody';
  /** Who may write: each shopper the own rows, everybody (rows only added, as a log), or nobody. */
  write: 'own' | 'append' | 'nobody';
  /** The column that holds the id of the shopper whom a row belongs to; "user_id" unless told otherwise. */
  owner?: string;
  /** Columns that the owner reads but cannot change. */
  fixed?: string[];
  /** Values that a new row gets where the caller gives none. */
  defaults?: () => Row;
  /** Runs for each row that a shopper adds (1) and for each that is removed (-1). */
  trigger?: (row: Row, change: 1 | -1) => void;
}

/** A refusal in the words of the data service: HTTP status, its own code, and a message. */
export class DatabaseError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly details: string | null = null,
  ) {
    super(message);
  }
}

export const procedureError = (message: string): DatabaseError => new DatabaseError(400, 'P0001', message);

export const signedIn = (userId: string | null): string => {
  if (!userId) throw new DatabaseError(401, '42501', 'permission denied: sign in first');
  return userId;
};

export class Database {
  private readonly tables = new Map<string, Table>();
  private readonly procedures = new Map<string, Procedure>();

  add(tables: Record<string, Table> = {}, procedures: Record<string, Procedure> = {}): void {
    for (const [name, table] of Object.entries(tables)) this.tables.set(name, table);
    for (const [name, procedure] of Object.entries(procedures)) this.procedures.set(name, procedure);
  }

  names(): string[] {
    return [...this.tables.keys()].sort();
  }

  find(name: string): Table | undefined {
    return this.tables.get(name);
  }

  table(name: string): Table {
    const table = this.tables.get(name);
    if (!table)
      throw new DatabaseError(
        404,
        'PGRST205',
        `Could not find the table 'public.${name}' in the schema cache`,
      );
    return table;
  }

  procedure(name: string): Procedure {
    const procedure = this.procedures.get(name);
    if (!procedure) {
      throw new DatabaseError(
        404,
        'PGRST202',
        `Could not find the function public.${name} in the schema cache`,
      );
    }
    return procedure;
  }

  /** Takes the rows out of the list itself, which the table's feature may hold as well. */
  remove({ rows, trigger }: Table, shouldGo: (row: Row) => boolean): void {
    for (const row of rows.filter(shouldGo)) trigger?.(row, -1);
    rows.splice(0, rows.length, ...rows.filter((row) => !shouldGo(row)));
  }

  rows(name: string): Row[] {
    return this.tables.get(name)?.rows ?? [];
  }
}
