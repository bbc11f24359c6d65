/** What is spoken together, as sentences. A part that ends with a mark of its own gets no second one. */
export const sentences = (...parts: string[]): string =>
  parts.reduce((said, part) => `${said}${/[.!?…]$/.test(said) ? '' : '.'} ${part}`);
