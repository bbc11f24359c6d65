export type Row = Record<string, unknown>;

export interface Table {
  rows: Row[];
  /** Column (or columns) that tell rows apart; an upsert goes by them. */
  key: string | string[];
  /**
   * Who may read and write: everybody, nobody but the team, or each shopper the rows whose `owner` column
   * holds their id.
   */
  read: 'all' | 'own' | 'team';
  write: 'own' | 'team' | 'anyone';
  owner?: string;
  /** Values that a new row gets where the caller gives none. */
  defaults?: () => Row;
}

export class Database {
  private readonly tables = new Map<string, Table>();

  add(tables: Record<string, Table>): void {
    for (const [name, table] of Object.entries(tables)) this.tables.set(name, table);
  }

  names(): string[] {
    return [...this.tables.keys()].sort();
  }

  table(name: string): Table | undefined {
    return this.tables.get(name);
  }

  rows(name: string): Row[] {
    return this.tables.get(name)?.rows ?? [];
  }
}
