/** One page of a list by "page" (from 1) and "limit" or "per_page". */
export function pageOf<T>(list: T[], query: Record<string, string | undefined>, usualLimit = 20) {
  const page = Math.max(1, Math.floor(Number(query.page)) || 1);
  const limit = limitOf(query, usualLimit);
  const start = (page - 1) * limit;
  return {
    page,
    limit,
    start,
    items: list.slice(start, start + limit),
    hasMore: list.length > start + limit,
  };
}

export const limitOf = (query: Record<string, string | undefined>, usual = 20): number =>
  Math.min(200, Math.max(1, Math.floor(Number(query.limit ?? query.per_page)) || usual));
