/*
 * Answers table and procedure requests over HTTP from rows held in memory, with status and error
 * codes in the manner of PostgREST. For a read, a patch or a delete the token becomes a user id or
 * null, the table's own setting narrows the rows to the caller's, the query string filters them,
 * and answer() orders, pages and shapes the rest. Rows are passed around as the stored objects
 * themselves, so a write is seen by later requests. Refusals are thrown as DatabaseError from any
 * depth and become JSON in the one error handler.
 */
import { type Context, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import type { Backend } from '../backend';
import { DatabaseError, type Row, type Table } from './Database';
import { compareValues, filterRows } from './rowFilters';

/** In one answer, whatever the caller asks for. */
const MOST_ROWS = 1_000;

/** Tables and procedures of the backend project, each caller within its rights. */
export function dataRoutes(backend: Backend): Hono {
  const { accounts, database } = backend;

  /** A guest carries the project's own key; a token that is no good is refused. */
  const callerOf = (c: Context): string | null => {
    const authorization = c.req.header('authorization');
    // Null stands for a guest in everything below. A token that differs from the key has to be
    // readable, so an ended session gets a 401 and does not quietly turn into a guest.
    if (!authorization || authorization === `Bearer ${c.req.header('apikey')}`) return null;
    const claims = accounts.read(authorization);
    if (!claims) throw new DatabaseError(401, 'PGRST301', 'JWT expired');
    return claims.sub;
  };

  // A table that may not be read gives no rows instead of an error, and so does an 'own' table for
  // a guest. For 'all' this is the table's own array, so later steps must not sort or cut it in
  // place.
  const readable = (table: Table, userId: string | null): Row[] => {
    if (table.read === 'all') return table.rows;
    return table.read === 'own' && userId ? table.rows.filter((row) => row[ownerOf(table)] === userId) : [];
  };

  // A table that owners may not write is refused with an error, while a guest on an 'own' table
  // just matches no rows.
  const writable = (table: Table, userId: string | null, c: Context): Row[] => {
    if (table.write !== 'own') throw refused(userId, c.req.param('table'));
    return userId ? table.rows.filter((row) => row[ownerOf(table)] === userId) : [];
  };

  const insert = (c: Context, table: Table, given: Row, userId: string | null): Row => {
    const name = c.req.param('table');
    const owner = ownerOf(table);
    if (table.write === 'nobody' || (table.write === 'own' && !userId)) throw refused(userId, name);
    const isForeign = given[owner] !== undefined && given[owner] !== null && given[owner] !== userId;
    // A fixed column may not even be named in an insert, whatever its value; patch is milder and
    // accepts the value that is already stored.
    if (isForeign || (table.fixed ?? []).some((column) => given[column] !== undefined))
      throw refused(userId, name);

    // Later entries win: the table's defaults over the new id, the caller's id over the defaults,
    // and the body over them all.
    const row: Row = {
      id: backend.nextId(),
      ...table.defaults?.(),
      ...(userId && { [owner]: userId }),
      ...given,
    };
    // A key may be one column or a list, which flat() evens out. With on_conflict=user_id,code a
    // stored row counts as known only if both columns match.
    const columns = c.req.query('on_conflict')?.split(',') ?? [table.key].flat();
    const known = table.rows.find((other) =>
      columns.every((column) => row[column] !== undefined && other[column] === row[column]),
    );
    // Only a row that is really new runs the trigger, and it is stored by then; a merged or
    // ignored duplicate returns further down without it.
    if (!known) {
      table.rows.push(row);
      table.trigger?.(row, 1);
      return row;
    }
    const prefer = c.req.header('prefer') ?? '';
    if (!prefer.includes('resolution=')) {
      throw new DatabaseError(
        409,
        '23505',
        `duplicate key value violates unique constraint "${name}_${columns.join('_')}_key"`,
        `Key (${columns.join(', ')}) already exists.`,
      );
    }
    // The conflict columns need not include the owner, so the row found may belong to somebody
    // else.
    if (table.write === 'own' && known[owner] !== userId) throw refused(userId, name);
    // Merging takes the body and not the completed row, or the new id and the defaults would
    // overwrite what is stored. With another resolution the stored row comes back as it was.
    return prefer.includes('merge-duplicates') ? Object.assign(known, given) : known;
  };

  const answer = (c: Context, rows: Row[], changed = false): Response => {
    const query = new URL(c.req.url).searchParams;
    const prefer = c.req.header('prefer') ?? '';
    // A write answers with rows only on request; otherwise the body is empty, with 201 after a
    // POST and 204 after a patch or delete.
    if (changed && !prefer.includes('return=representation'))
      return c.body(null, c.req.method === 'POST' ? 201 : 204);

    const ordered = orderRows(rows, query.get('order'));
    const offset = Number(query.get('offset') ?? 0);
    const page = ordered.slice(offset, offset + Math.min(MOST_ROWS, Number(query.get('limit') ?? MOST_ROWS)));
    const total = prefer.includes('count=') ? ordered.length : '*';
    c.header(
      'Content-Range',
      page.length > 0 ? `${offset}-${offset + page.length - 1}/${total}` : `*/${total}`,
    );
    // Columns are picked last, so rows can be ordered by one that is not shown.
    const shown = page.map((row) => pickColumns(row, query.get('select')));
    if (!c.req.header('accept')?.includes('vnd.pgrst.object')) {
      return c.json(shown, changed && c.req.method === 'POST' ? 201 : 200);
    }
    // The page is what counts here: limit=1 makes a single object out of several matches, while no
    // row at all is a 406.
    if (shown.length === 1) return c.json(shown[0]);
    throw new DatabaseError(
      406,
      'PGRST116',
      'Cannot coerce the result to a single JSON object',
      `The result contains ${shown.length} rows`,
    );
  };

  const routes = new Hono()
    .on(['GET', 'POST'], '/rpc/:name', async (c) => {
      const procedure = database.procedure(c.req.param('name'));
      // The text is looked at first because parsing an empty body as JSON would fail; Hono keeps
      // the body, so it can be read twice. Arguments of a GET are all strings.
      const args =
        c.req.method === 'GET' ? c.req.query() : ((await c.req.text()) && (await c.req.json<Row>())) || {};
      const result = procedure(args, callerOf(c)) ?? null;
      const wantsOne = c.req.header('accept')?.includes('vnd.pgrst.object');
      return c.json(wantsOne && Array.isArray(result) ? (result[0] ?? null) : result);
    })
    .get('/:table', (c) => {
      const rows = readable(database.table(c.req.param('table')), callerOf(c));
      return answer(c, filterRows(rows, new URL(c.req.url).searchParams));
    })
    .post('/:table', async (c) => {
      const table = database.table(c.req.param('table'));
      const given = await c.req.json<Row | Row[]>();
      const userId = callerOf(c);
      return answer(
        c,
        [given].flat().map((row) => insert(c, table, row, userId)),
        true,
      );
    })
    .patch('/:table', async (c) => {
      const table = database.table(c.req.param('table'));
      const changes = await c.req.json<Row>();
      const userId = callerOf(c);
      const rows = filterRows(writable(table, userId, c), new URL(c.req.url).searchParams);
      // Clients may send a fixed or owner column along as long as it changes nothing. All rows are
      // checked before the first is touched, so a refused patch leaves them as they were.
      const isFixed = [...(table.fixed ?? []), ownerOf(table)].some(
        (column) => changes[column] !== undefined && rows.some((row) => row[column] !== changes[column]),
      );
      if (isFixed) throw refused(userId, c.req.param('table'));
      rows.forEach((row) => Object.assign(row, changes));
      return answer(c, rows, true);
    })
    .delete('/:table', (c) => {
      const table = database.table(c.req.param('table'));
      const rows = filterRows(writable(table, callerOf(c), c), new URL(c.req.url).searchParams);
      // Rows are matched by identity, so another row with the same contents stays. The list was
      // made beforehand and can still be answered with.
      database.remove(table, (row) => rows.includes(row));
      return answer(c, rows, true);
    });

  routes.onError((error, c) => {
    if (!(error instanceof DatabaseError)) throw error;
    const { code, details, message, status } = error;
    return c.json({ code, details, hint: null, message }, status as ContentfulStatusCode);
  });
  return routes;
}

const ownerOf = (table: Table) => table.owner ?? 'user_id';

/**
 * 42501 is the Postgres code for missing privileges; a guest gets 401 with it, a known user 403.
 */
const refused = (userId: string | null, table: string | undefined) =>
  new DatabaseError(
    userId ? 403 : 401,
    '42501',
    `new row violates row-level security policy for table "${table}"`,
  );

function orderRows(rows: Row[], order: string | null): Row[] {
  if (!order) return rows;
  const keys = order.split(',').map((part) => part.split('.'));
  // Sorts a copy, as the rows may be the table's own array.
  return [...rows].sort((a, b) => {
    for (const [column = '', ...words] of keys) {
      const [own, other] = [a[column] ?? null, b[column] ?? null];
      if (own === other) continue;
      const isDescending = words.includes('desc');
      // As in Postgres, nulls come last when ascending and first when descending, unless the order
      // says otherwise.
      const nullsFirst = words.includes('nullsfirst') || (isDescending && !words.includes('nullslast'));
      if (own === null || other === null) return (own === null) === nullsFirst ? -1 : 1;
      const compared = compareValues(own, other);
      if (compared !== 0) return isDescending ? -compared : compared;
    }
    return 0;
  });
}

/** "code, version" or "*"; "shown:stored" renames. */
function pickColumns(row: Row, select: string | null): Row {
  if (!select || select.includes('*')) return row;
  return Object.fromEntries(
    select.split(',').map((column) => {
      // "label:code" gives { label: row.code }, and "code" alone keeps its name. A column the row
      // lacks is shown as null.
      const [shown = '', stored = shown] = column.trim().split(':');
      return [shown, row[stored] ?? null];
    }),
  );
}
