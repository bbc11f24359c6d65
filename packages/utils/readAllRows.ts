/** The database returns at most this many rows at a time, without saying that there are more. */
const PAGE_SIZE = 1000;

interface Answer<Row> {
  data: Row[] | null;
  error: unknown;
}

/** The rows of every page, as one answer; the first failure is the answer instead. `ask` takes the first and last index. */
export async function readAllRows<Page extends Answer<unknown>>(
  ask: (first: number, last: number) => PromiseLike<Page>,
): Promise<Page> {
  const rows: unknown[] = [];
  for (;;) {
    const page = await ask(rows.length, rows.length + PAGE_SIZE - 1);
    if (!page.data) return page;
    rows.push(...page.data);
    if (page.data.length < PAGE_SIZE) return { ...page, data: rows };
  }
}
