/** A tree of texts: groups by key, with messages and lists of texts as leaves. */
export interface Catalog {
  [key: string]: Catalog | string[] | string;
}

/**
 * Builds one language's tree from its files. Each file maps dotted namespaces to their messages, so that
 * `{ "components.deals": { … } }` lands under `components`, `deals`.
 */
export function catalogFrom(files: Catalog[]): Catalog {
  const root: Catalog = {};
  for (const [namespace, messages] of files.flatMap((file) => Object.entries(file))) {
    const path = namespace.split('.');
    const name = path.pop()!;
    const parent = path.reduce((group, key) => (group[key] ??= {}) as Catalog, root);
    parent[name] = messages;
  }
  return root;
}
