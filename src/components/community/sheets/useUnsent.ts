import { useEffect, useState } from 'react';

interface Unsent {
  draft: unknown;
  /** It waits for its author to see it again, whatever sheet is closed before that. */
  isRefused: boolean;
}

const texts = new Map<string, Unsent>();
/** What is on its way. */
const newestSendings = new Map<string, { draft: unknown }>();
let openings = 0;

const keyOf = (authorId: string | undefined, purpose: string) => `${authorId} ${purpose}`;

/** Names the text of one opening of the composer: the newest that this author has waiting, or one of its own. */
export function purposeOfPost(authorId: string | undefined, beginsEmpty: boolean): string {
  const author = keyOf(authorId, '');
  const waiting = [...texts.keys()].filter((key) => key.startsWith(`${author}post `)).at(-1);
  return waiting && !beginsEmpty ? waiting.slice(author.length) : `post ${++openings}`;
}

/**
 * What a shopper is writing in a sheet. A session that ends elsewhere takes the sheet along, but not this: it waits for
 * whoever wrote it, until they close the sheet or the app ends. Opened while its text is being sent, a sheet goes on from
 * that.
 */
export function useUnsent<Draft>(authorId: string | undefined, purpose: string, untouched: Draft) {
  const [key] = useState(keyOf(authorId, purpose));
  const [begun] = useState(() => {
    const unsent = texts.get(key) ?? newestSendings.get(key);
    return (unsent?.draft as Draft | undefined) ?? untouched;
  });
  const [draft, setDraft] = useState(begun);
  useEffect(() => takeUp(key), [key]);
  useEffect(() => {
    if (draft !== begun) texts.set(key, { isRefused: false, ...texts.get(key), draft });
  }, [key, begun, draft]);
  return [draft, setDraft] as const;
}

function takeUp(key: string): void {
  const text = texts.get(key);
  if (text) text.isRefused = false;
}

/** Tells whether this is still the newest text sent for its purpose: what comes of an older one no longer counts. */
export function noteSending(authorId: string | undefined, purpose: string, draft: unknown): () => boolean {
  const key = keyOf(authorId, purpose);
  const sending = { draft };
  newestSendings.set(key, sending);
  takeUp(key);
  return () => newestSendings.get(key) === sending;
}

/** The sheet may have been closed by now, which has forgotten its text. */
export function noteRefused(authorId: string | undefined, purpose: string, draft: unknown): void {
  const key = keyOf(authorId, purpose);
  newestSendings.delete(key);
  texts.set(key, { draft, ...texts.get(key), isRefused: true });
}

export function forgetClosed(authorId: string | undefined, purpose: string): void {
  const key = keyOf(authorId, purpose);
  if (!texts.get(key)?.isRefused) texts.delete(key);
}

export function forgetPublished(authorId: string | undefined, purpose: string): void {
  const key = keyOf(authorId, purpose);
  newestSendings.delete(key);
  texts.delete(key);
}
