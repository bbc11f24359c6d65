import { useEffect, useState } from 'react';

const drafts = new Map<string, unknown>();
let openings = 0;

const keyOf = (authorId: string | undefined, purpose: string) => `${authorId} ${purpose}`;

/**
 * Names what is written in one opening of a sheet: after the newest text that this author has waiting for the same
 * purpose, which the sheet then goes on with, or anew.
 */
export function purposeOfOpening(authorId: string | undefined, purpose: string, beginsEmpty = false): string {
  const author = keyOf(authorId, '');
  const waiting = [...drafts.keys()].filter((key) => key.startsWith(`${author}${purpose} `)).at(-1);
  return waiting && !beginsEmpty ? waiting.slice(author.length) : `${purpose} ${++openings}`;
}

/**
 * What a shopper is writing in a sheet. A session that ends elsewhere takes the sheet along, but not this: it waits for
 * whoever wrote it, until they close the sheet or the app ends.
 */
export function useUnsent<Draft>(authorId: string | undefined, purpose: string, untouched: Draft) {
  const [key] = useState(keyOf(authorId, purpose));
  const [begun] = useState(() => (drafts.get(key) as Draft | undefined) ?? untouched);
  const [draft, setDraft] = useState(begun);
  useEffect(() => {
    if (draft !== begun) drafts.set(key, draft);
  }, [key, begun, draft]);
  return [draft, setDraft] as const;
}

/** A text that was refused waits even though its sheet has been closed, or is closed by somebody who has yet to read why. */
export function keepRefused(authorId: string | undefined, purpose: string, draft: unknown): void {
  const key = keyOf(authorId, purpose);
  drafts.set(`${key} refused`, drafts.get(key) ?? draft);
  drafts.delete(key);
}

/** For a sheet that has closed, and for a text that is published. What was refused stays, with its last changes. */
export function forgetUnsent(authorId: string | undefined, purpose: string): void {
  const key = keyOf(authorId, purpose);
  if (drafts.has(key) && drafts.has(`${key} refused`)) drafts.set(`${key} refused`, drafts.get(key));
  drafts.delete(key);
}
