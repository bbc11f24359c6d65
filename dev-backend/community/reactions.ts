import { refuse } from '../caller';

const KEYS = ['raised_hands', 'fire', 'joy', 'sob'];

/** Who reacted with which key. */
export type Reactions = Map<string, Set<string>>;

export const wireReactions = (reactions: Reactions, viewer: string | null) =>
  KEYS.flatMap((reaction) => {
    const people = reactions.get(reaction);
    return people?.size
      ? [{ reaction, count: people.size, reacted: Boolean(viewer && people.has(viewer)) }]
      : [];
  });

export function react(reactions: Reactions, wanted: { reaction?: string; active?: boolean }, userId: string) {
  if (!wanted.reaction || !KEYS.includes(wanted.reaction)) return refuse(400, 'unknown reaction');
  const people = reactions.get(wanted.reaction) ?? new Set();
  if (wanted.active) people.add(userId);
  else people.delete(userId);
  reactions.set(wanted.reaction, people);
  return wireReactions(reactions, userId);
}
