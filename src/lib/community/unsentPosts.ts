import type { CommunityCategory } from '@korvanta/constants';

export interface PostDraft {
  title: string;
  body: string;
  link: string;
  category: CommunityCategory;
  hasPickedCategory: boolean;
}

const drafts = new Map<string | undefined, PostDraft>();

/*
 * What shoppers are writing in the composer. A session that ends elsewhere takes the composer along, but not this: it
 * waits for whoever wrote it, until they close the composer or the app ends.
 */

export const readUnsentPost = (authorId: string | undefined): PostDraft | undefined => drafts.get(authorId);

export const keepUnsentPost = (authorId: string | undefined, draft: PostDraft): void =>
  void drafts.set(authorId, draft);

export const forgetUnsentPost = (authorId: string | undefined): void => void drafts.delete(authorId);
