import {
  collectionProgress,
  defaultShowcaseBadges,
  isEarned,
  type MyBadge,
  parseMyBadges,
  resolveDisplayBadges,
} from '@korvanta/user-badges';

import type { Backend } from '../backend';
import { badgeArt, badges as allBadges } from '../seed/badges';
import { furtherBadges, members as seeds } from '../seed/community';

const publicBadge = ({ id, name, tier, artUrl }: MyBadge) => ({ id, name, tier, art_url: artUrl });

function seededBadges({ id, badge, tier }: (typeof seeds)[number]) {
  const badges = (badge ? [badge, ...(furtherBadges[id] ?? [])] : []).map((badgeId) => ({
    id: badgeId,
    name: allBadges.find((known) => known.id === badgeId)?.name ?? badgeId,
    tier,
    art_url: badgeArt(badgeId, tier ?? undefined),
  }));
  return { badges, showcase: badges, progress: badges.length > 0 ? 0.6 : 0 };
}

/** Who posts and comments: seeded people, and everybody who can sign in. */
export class Members {
  private readonly relations = new Map<string, string>();

  constructor(private readonly backend: Backend) {}

  /** Seeded people take turns. */
  seeded(index: number): (typeof seeds)[number] {
    return seeds[index % seeds.length] as (typeof seeds)[number];
  }

  private user(id: string) {
    return this.backend.database.rows('users').find((row) => row.id === id);
  }

  canModerate(id: string): boolean {
    return Boolean(this.user(id)?.is_admin);
  }

  /** How posts and comments name their author. */
  author(id: string) {
    const profile = this.profile(id);
    return {
      author_name: profile?.name ?? '',
      author_avatar_url: profile?.avatar_url ?? null,
      author_badge: profile?.showcase_badges[0] ?? null,
      author_badge_progress: profile?.badge_progress ?? 0,
      author_staff_role: profile?.staff_role ?? null,
    };
  }

  profile(id: string) {
    const seed = seeds.find((member) => member.id === id);
    const user = this.user(id);
    if (!seed && !user) return null;
    const { badges, showcase, progress } = seed
      ? seededBadges(seed)
      : this.earnedBadges(id, user?.display_badges);
    return {
      id,
      name: seed?.name ?? String(user?.full_name ?? ''),
      avatar_url: seed ? `media://people/${seed.id}/public` : (user?.avatar_url ?? null),
      staff_role: seed?.role ?? (user?.is_admin ? 'admin' : null),
      badge_progress: progress,
      member_since: user?.created_at ?? '2025-03-14T09:00:00Z',
      badges,
      showcase_badges: showcase,
    };
  }

  /** The showcase is that of the shopper's own profile: the chosen badges, or else the best. */
  private earnedBadges(id: string, chosenIds: unknown) {
    const all = parseMyBadges(this.backend.database.procedure('get_my_badges')({}, id));
    const chosen = resolveDisplayBadges(chosenIds, all);
    const shown = chosen.length > 0 ? chosen : defaultShowcaseBadges(all);
    return {
      badges: all.filter(isEarned).map(publicBadge),
      showcase: shown.map(publicBadge),
      progress: collectionProgress(all),
    };
  }

  relation(viewer: string | null, id: string): string | null {
    return this.relations.get(`${viewer} ${id}`) ?? null;
  }

  /** Muting hides the other from oneself; a block hides both from each other. */
  sees(viewer: string | null, author: string): boolean {
    return !viewer || (!this.relation(viewer, author) && this.relation(author, viewer) !== 'block');
  }

  relate(viewer: string, id: string, kind: string): void {
    if (kind === 'none') this.relations.delete(`${viewer} ${id}`);
    else this.relations.set(`${viewer} ${id}`, kind);
  }
}
