const MAX_JSON_LENGTH = 500;

/** What an error, an answer's body or any other value says, as one text of bounded length. */
export function extractErrorMessage(value: unknown): string {
  if (value instanceof Error) return value.message;
  if (typeof value !== 'object' || value === null) return String(value);
  if ('message' in value) return String(value.message);
  try {
    const json = JSON.stringify(value) ?? String(value);
    return json.length > MAX_JSON_LENGTH ? `${json.slice(0, MAX_JSON_LENGTH)}...` : json;
  } catch {
    return String(value);
  }
}

/** How many results the body of a reply holds, where it tells. */
export function extractResultCount(body: unknown): number | undefined {
  if (typeof body !== 'object' || body === null) return undefined;
  if (Array.isArray(body)) return body.length;
  const fields = body as Record<string, unknown>;
  const list = [fields.deals, fields.items, fields.results].find(Array.isArray);
  if (list) return list.length;
  return [fields.total, fields.count].find((count) => typeof count === 'number');
}
