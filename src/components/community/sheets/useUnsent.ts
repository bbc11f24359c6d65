import { useEffect, useState } from 'react';

const drafts = new Map<string, unknown>();

const keyOf = (authorId: string | undefined, purpose: string) => `${authorId} ${purpose}`;

/**
 * What a shopper is writing in a sheet. A session that ends elsewhere takes the sheet along, but not this: it waits for
 * whoever wrote it, until they close the sheet or the app ends.
 */
export function useUnsent<Draft>(authorId: string | undefined, purpose: string, untouched: Draft) {
  const [key] = useState(keyOf(authorId, purpose));
  const [draft, setDraft] = useState(() => (drafts.get(key) as Draft | undefined) ?? untouched);
  useEffect(() => void drafts.set(key, draft), [key, draft]);
  return [draft, setDraft] as const;
}

export const keepUnsent = (authorId: string | undefined, purpose: string, draft: unknown): void =>
  void drafts.set(keyOf(authorId, purpose), draft);

export const forgetUnsent = (authorId: string | undefined, purpose: string): void =>
  void drafts.delete(keyOf(authorId, purpose));
