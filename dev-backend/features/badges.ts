import { Hono } from 'hono';

import { DAY } from '../clock';
import { defineFeature } from '../feature';
import { badgeArt, badges, type BadgeSeed, MIAS_COUNTS, TIERS } from '../seed/badges';
import { shopperNamed, shoppers } from '../seed/shoppers';
import { procedureError, signedIn } from '../supabase/Database';

/** Badges, counted for each shopper. */
export default defineFeature(({ clock, database, postAuthors }) => {
  const counts = new Map<string, number>();
  const counted = new Set<string>();

  const add = (userId: string | null, metric: string, subject?: string, amount = 1) => {
    const key = `${signedIn(userId)} ${metric}`;
    if (subject !== undefined) {
      if (counted.has(`${key} ${subject}`)) return;
      counted.add(`${key} ${subject}`);
    }
    counts.set(key, (counts.get(key) ?? 0) + amount);
  };
  const streaks = new Map<string, { lastDay: number; length: number }>();
  /** The badge counts the longest run of days, in UTC. */
  function recordActiveDay(userId: string) {
    const today = Math.floor(clock.now() / DAY);
    const streak = streaks.get(userId);
    if (streak?.lastDay === today) return;
    const length = streak?.lastDay === today - 1 ? streak.length + 1 : 1;
    streaks.set(userId, { lastDay: today, length });
    const key = `${userId} daily_activity`;
    counts.set(key, Math.max(counts.get(key) ?? 0, length));
  }
  const invitedBy = (userId: string) =>
    database.rows('app_referrals').filter((referral) => referral.referrer_id === userId).length;
  const postsBy = (userId: string) => postAuthors.filter((author) => author === userId).length;
  const countOf = (userId: string, { metric }: BadgeSeed) =>
    (counts.get(`${userId} ${metric}`) ?? 0) +
    (metric === 'referral' ? invitedBy(userId) : metric === 'community_share' ? postsBy(userId) : 0);

  for (const { id } of shoppers) add(id, 'pfp_update');
  for (const [metric, count] of Object.entries(MIAS_COUNTS))
    add(shopperNamed('mia')?.id ?? null, metric, undefined, count);

  return {
    control: new Hono()
      .get('/badges', (c) => c.json(badges))
      .put('/badges/raise', async (c) => {
        const order = await c.req.json<{ shopper: string; badge: string }>();
        const userId = shopperNamed(order.shopper)?.id;
        const badge = badges.find(({ id }) => id === order.badge);
        if (!userId || !badge) return c.json({ error: 'no such shopper or badge' }, 404);
        const count = countOf(userId, badge);
        add(userId, badge.metric, undefined, (wireBadge(badge, count).next_threshold ?? count) - count);
        return c.json(wireBadge(badge, countOf(userId, badge)));
      }),
    procedures: {
      increment_badge_metric: ({ p_metric: metric }, userId) => add(userId, String(metric)),
      increment_badge_metric_once: ({ p_metric: metric, p_subject_key: subject }, userId) =>
        add(userId, String(metric), String(subject)),
      record_widget_added: (_, userId) => add(userId, 'widget_added', 'once'),
      record_daily_activity: (_, userId) => recordActiveDay(signedIn(userId)),
      record_verified_notification_open({ p_receipt: receipt, p_user_id: named }, userId) {
        if (named !== userId) throw procedureError('the receipt belongs to another user');
        add(userId, 'notification_open', String(receipt));
      },
      get_my_badges: (_, userId) => badges.map((badge) => wireBadge(badge, countOf(signedIn(userId), badge))),
      update_my_display_badges({ new_badges: chosen }, userId) {
        const user = database.rows('users').find((row) => row.id === signedIn(userId));
        if (!Array.isArray(chosen) || chosen.length > 3)
          throw procedureError('at most three badges can be shown');
        if (user) user.display_badges = chosen;
      },
    },
  };
});

function wireBadge(badge: BadgeSeed, count: number) {
  const { id, name, description, thresholds } = badge;
  const reached = thresholds.filter((threshold) => count >= threshold).length;
  const art = (tierIndex: number) => ({
    art_url: badgeArt(id, TIERS[tierIndex]),
    locked_art_url: badgeArt(id),
  });
  return {
    id,
    name,
    description,
    sort_order: badges.indexOf(badge) + 1,
    count,
    tier: TIERS[reached - 1] ?? null,
    tier_index: reached > 0 ? reached - 1 : null,
    next_threshold: thresholds[reached] ?? null,
    ...art(Math.max(reached - 1, 0)),
    tiers: thresholds.map((threshold, index) => ({ tier: TIERS[index], threshold, ...art(index) })),
  };
}
