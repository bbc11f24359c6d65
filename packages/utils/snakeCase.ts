/** "Best Buy" as "best_buy": plain letters and digits, with one underscore for whatever lies between them. */
export const snakeCase = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, '');
