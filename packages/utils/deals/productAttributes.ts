/** What retailers write where a product has no such attribute. */
const PLACEHOLDERS = new Set([
  'n/a',
  'na',
  'none',
  'null',
  'select',
  'not applicable',
  'not available',
  'unknown',
  '-',
  '--',
]);

/** A size, colour or material as it can be shown, or nothing when the text says nothing. */
export function normalizeProductAttribute(value: unknown): string | undefined {
  if (typeof value !== 'string') return undefined;
  const text = value.trim();
  return text === '' || PLACEHOLDERS.has(text.toLowerCase()) ? undefined : text;
}

export function normalizeAvailableSizes(value: unknown): string[] {
  if (!Array.isArray(value)) return [];
  return value.map(normalizeProductAttribute).filter((size) => size !== undefined);
}

/** Keys of the other stores that carry the product; nothing rather than an empty list. */
export function linkedRetailersFromBackend(value: unknown): string[] | undefined {
  if (!Array.isArray(value)) return undefined;
  const keys = value
    .filter((entry) => typeof entry === 'string')
    .map((entry) => entry.trim().toLowerCase())
    .filter(Boolean);
  return keys.length > 0 ? [...new Set(keys)] : undefined;
}
