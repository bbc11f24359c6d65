/*
 * Turns the query string of a request into tests on rows, in the filter syntax of PostgREST, and
 * holds the comparison that filtering and sorting share. The tests are built once per request, and
 * a row stays if it passes them all. Groups and negations call back into the same functions until
 * a plain operator is reached. An unknown operator fails the request with a 400, so a mistyped
 * filter never lets all rows through.
 */
import { DatabaseError, type Row } from './Database';

type Test = (row: Row) => boolean;

/**
 * These names steer the request and are no columns. A further parameter of that kind has to be
 * added here, or it is parsed as a filter.
 */
const RESERVED = new Set(['select', 'order', 'limit', 'offset', 'columns', 'on_conflict']);

/** The rows that the conditions of a query string let through. */
export function filterRows(rows: Row[], query: URLSearchParams): Row[] {
  // A name may occur twice: price=gte.5&price=lt.10 makes two tests and so a range.
  const tests = [...query].flatMap(([name, value]) => {
    if (RESERVED.has(name)) return [];
    if (name === 'or' || name === 'and') return [groupTest(name, value)];
    return [columnTest(name, value)];
  });
  return rows.filter((row) => tests.every((test) => test(row)));
}

function groupTest(kind: string, text: string): Test {
  // (price.lt.5,and(stock.gt.0,code.is.null)) gives two parts, the second of which is a group
  // again and recurses.
  const tests = splitList(text.replace(/^\(|\)$/g, '')).map((part) => {
    const nested = part.match(/^(or|and)(\(.*\))$/);
    if (nested) return groupTest(nested[1] as string, nested[2] as string);
    const dot = part.indexOf('.');
    return columnTest(part.slice(0, dot), part.slice(dot + 1));
  });
  return (row) => (kind === 'or' ? tests.some((test) => test(row)) : tests.every((test) => test(row)));
}

function columnTest(column: string, condition: string): Test {
  if (condition.startsWith('not.')) {
    const test = columnTest(column, condition.slice(4));
    return (row) => !test(row);
  }
  const dot = condition.indexOf('.');
  const operator = condition.slice(0, dot);
  const wanted = condition.slice(dot + 1);
  const read = readerOf(column);
  // A missing or null value passes no comparison, not even neq, as in SQL.
  const ordered =
    (accept: (order: number) => boolean): Test =>
    (row) => {
      const own = read(row);
      return own !== null && own !== undefined && accept(compareValues(own, wanted));
    };
  switch (operator) {
    case 'eq':
      return ordered((order) => order === 0);
    case 'neq':
      return ordered((order) => order !== 0);
    case 'gt':
      return ordered((order) => order > 0);
    case 'gte':
      return ordered((order) => order >= 0);
    case 'lt':
      return ordered((order) => order < 0);
    case 'lte':
      return ordered((order) => order <= 0);
    case 'is':
      // Null and undefined both read as "null" and booleans as their names, so is.null, is.true
      // and is.false need no cases of their own.
      return (row) => String(read(row) ?? null) === wanted.toLowerCase();
    case 'in': {
      // Quotes are taken off only after splitting, so ("a,b",c) gives the two entries a,b and c.
      const list = splitList(wanted.replace(/^\(|\)$/g, '')).map(unquote);
      return (row) => list.includes(String(read(row)));
    }
    case 'like':
    case 'ilike': {
      // Escaping has to come first, as the later steps put in signs that mean something to the
      // expression. 10%_a becomes ^10.*.a$.
      const pattern = wanted
        .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
        .replace(/[%*]/g, '.*')
        .replace(/_/g, '.');
      const expression = new RegExp(`^${pattern}$`, operator === 'ilike' ? 'is' : 's');
      return (row) => expression.test(String(read(row) ?? ''));
    }
    case 'cs':
    case 'ov': {
      // Of {a,b}, cs wants both entries in the stored array and ov at least one.
      const list = splitList(wanted.replace(/^[{[(]|[}\])]$/g, '')).map(unquote);
      return (row) => {
        const own = read(row);
        if (!Array.isArray(own)) return false;
        const isIn = (entry: string) => own.map(String).includes(entry);
        return operator === 'cs' ? list.every(isIn) : list.some(isIn);
      };
    }
    default:
      throw new DatabaseError(400, 'PGRST100', `"failed to parse filter (${condition})" (line 1, column 1)`);
  }
}

/** "data->>key" reads a member of a JSON column. */
function readerOf(column: string): (row: Row) => unknown {
  const [first = '', ...rest] = column.split(/->>?/);
  return (row) => rest.reduce<unknown>((value, key) => (value as Row | null | undefined)?.[key], row[first]);
}

/** Times are compared as times, whatever form they are written in. */
export function compareValues(own: unknown, wanted: unknown): number {
  // The stored type decides: 9 against "10" gives -1, while as text "9" would come after "10".
  if (typeof own === 'number') return own - Number(wanted);
  const [a, b] = [String(own), unquote(String(wanted))];
  if (a === b) return 0;
  const isTime = /^\d{4}-\d\d-\d\d/;
  if (isTime.test(a) && isTime.test(b)) return Date.parse(a) - Date.parse(b);
  return a < b ? -1 : 1;
}

const unquote = (text: string) => (/^".*"$/s.test(text) ? text.slice(1, -1).replace(/\\(.)/g, '$1') : text);

/** Splits at commas that stand outside quotes and parentheses. */
function splitList(text: string): string[] {
  const parts: string[] = [];
  let depth = 0;
  let quoted = false;
  let start = 0;
  // Runs one step past the end, so that the last part is added without a comma behind it. A
  // backslash also skips the sign it escapes.
  for (let i = 0; i <= text.length; i++) {
    const sign = text[i];
    if (sign === '\\') i++;
    else if (sign === '"') quoted = !quoted;
    else if (!quoted && sign === '(') depth++;
    else if (!quoted && sign === ')') depth--;
    else if (i === text.length || (sign === ',' && !quoted && depth === 0)) {
      // Empty parts are dropped, so () gives an empty list.
      if (i > start) parts.push(text.slice(start, i));
      start = i + 1;
    }
  }
  return parts;
}
