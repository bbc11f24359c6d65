/** "1 key", "2 keys": for the texts that are English in every language. */
export const counted = (count: number, one: string, many = `${one}s`): string =>
  `${count} ${count === 1 ? one : many}`;
