import { DAY } from '../clock';
import { defineFeature } from '../feature';
import { shoppers } from '../seed/shoppers';
import { procedureError, signedIn, type Row } from '../supabase/Database';

const TIERS = ['bronze', 'silver', 'gold', 'platinum', 'titanium'];

/** What each badge counts, and at which counts its tiers are reached. */
const BADGES: [id: string, name: string, description: string, metric: string, thresholds: number[]][] = [
  ['deal_hunter', 'Deal Hunter', 'Search for deals', 'deal_search', [1, 25, 100, 500, 1_000]],
  ['ambassador', 'Ambassador', 'Share deals with friends', 'deal_share', [1, 10, 50, 150, 500]],
  ['heart_collector', 'Heart Collector', 'Like deals', 'deal_like', [1, 20, 75, 250, 750]],
  ['lucky_spinner', 'Lucky Spinner', 'Spin the daily wheel', 'wheel_spin', [1, 7, 30, 100, 365]],
  ['regular', 'Regular', 'Come back every day', 'daily_activity', [3, 14, 60, 180, 365]],
  ['fresh_face', 'Fresh Face', 'Choose a profile picture', 'pfp_update', [1]],
  ['widget_wizard', 'Widget Wizard', 'Put a widget on your home screen', 'widget_added', [1]],
  ['early_bird', 'Early Bird', 'Open deal alerts', 'notification_open', [1, 20, 100]],
];

/** Badges, the daily spin, giveaway entries and the partner's giveaway, all counted per shopper. */
export default defineFeature(({ clock, database }) => {
  const counts = new Map<string, number>();
  const counted = new Set<string>();
  const spins: { userId: string; day: string; at: number; entries: number }[] = [];
  const bonusSpins = new Set<string>();
  const partnerEntries = new Map<string, number>();
  const partnerSession = {
    id: 'partner-1',
    prizeName: 'Robot Vacuum and Mop',
    prizeImageUrl: 'media://giveaway/robotvacuum-slate-korvanta-2/public',
    description: 'This week on The Tidy Hour: one viewer wins a floor that cleans itself.',
    termsAndConditions: 'One entry per account. The winner is drawn at random and told by e-mail.',
    startsAt: clock.iso(-2 * DAY),
    drawsAt: clock.iso(5 * DAY),
    badgeText: 'The Tidy Hour',
  };

  const add = (userId: string | null, metric: string, subject?: string) => {
    const key = `${signedIn(userId)} ${metric}`;
    if (subject !== undefined) {
      if (counted.has(`${key} ${subject}`)) return;
      counted.add(`${key} ${subject}`);
    }
    counts.set(key, (counts.get(key) ?? 0) + 1);
  };
  const mia = shoppers[0]?.id ?? '';
  Object.entries({ deal_search: 31, deal_like: 22, wheel_spin: 8, deal_share: 3, pfp_update: 1 }).forEach(
    ([metric, count]) => counts.set(`${mia} ${metric}`, count),
  );

  const today = () => clock.iso().slice(0, 10);
  const spinOfToday = (userId: string) =>
    spins.find((spin) => spin.userId === userId && spin.day === today());
  const entriesSince = (userId: string, start: unknown) =>
    spins
      .filter((spin) => spin.userId === userId && spin.at >= (Date.parse(String(start)) || 0))
      .reduce((sum, spin) => sum + spin.entries, 0);

  return {
    procedures: {
      increment_badge_metric: ({ p_metric: metric }, userId) => add(userId, String(metric)),
      increment_badge_metric_once: ({ p_metric: metric, p_subject_key: subject }, userId) =>
        add(userId, String(metric), String(subject)),
      record_widget_added: (_, userId) => add(userId, 'widget_added', 'once'),
      record_daily_activity: (_, userId) => add(userId, 'daily_activity', today()),
      record_verified_notification_open({ p_receipt: receipt, p_user_id: named }, userId) {
        if (named !== userId) throw procedureError('the receipt belongs to another user');
        add(userId, 'notification_open', String(receipt));
      },
      get_my_badges: (_, userId) =>
        BADGES.map((badge, index) =>
          wireBadge(badge, index, counts.get(`${signedIn(userId)} ${badge[3]}`) ?? 0),
        ),
      update_my_display_badges({ new_badges: badges }, userId) {
        const user = database.rows('users').find((row) => row.id === signedIn(userId));
        if (!Array.isArray(badges) || badges.length > 3)
          throw procedureError('at most three badges can be shown');
        if (user) user.display_badges = badges;
      },
      total_points: (_, userId) => entriesSince(signedIn(userId), 0) * 10,
      check_daily_spin_claimed(_, userId) {
        const spin = spinOfToday(signedIn(userId));
        const tomorrow = new Date(Date.parse(today()) + DAY).toISOString();
        return {
          claimed: Boolean(spin),
          entries: spin?.entries ?? 0,
          ...(spin && { next_available_at: tomorrow }),
        };
      },
      award_daily_spin_entries({ p_entries: entries }, userId) {
        const id = signedIn(userId);
        if (spinOfToday(id))
          return {
            success: false,
            error: { message: 'Daily spin already claimed', code: 'already_claimed' },
          };
        if (!isEntryCount(entries))
          return { success: false, error: { message: 'Invalid number of entries', code: 'invalid' } };
        spins.push({ userId: id, day: today(), at: clock.now(), entries });
        return { success: true, entries };
      },
      get_user_giveaway_entries_new: ({ start_date: start }, userId) => entriesSince(signedIn(userId), start),
      submit_power_user_survey(_, userId) {
        bonusSpins.add(signedIn(userId));
        return { ok: true, bonusSpinAvailable: true };
      },
      get_survey_bonus_spin_available: (_, userId) => bonusSpins.has(signedIn(userId)),
      claim_survey_bonus_spin({ p_entries: entries }, userId) {
        const id = signedIn(userId);
        if (!bonusSpins.delete(id) || !isEntryCount(entries)) {
          return { success: false, error: { message: 'No bonus spin available', code: 'not_available' } };
        }
        spins.push({ userId: id, day: 'bonus', at: clock.now(), entries });
        return { success: true };
      },
      get_active_harlid_session: (_, userId) => {
        const entry = userId ? partnerEntries.get(userId) : undefined;
        const isOpen = clock.now() < Date.parse(partnerSession.drawsAt);
        return {
          session: isOpen ? partnerSession : null,
          hasEntered: entry !== undefined,
          myEntryNumber: entry ?? null,
        };
      },
      /** The code of the running show is TIDY-2024; blanks, hyphens and letter case do not matter. */
      redeem_harlid_code({ p_code: code }, userId) {
        const id = signedIn(userId);
        const known = partnerEntries.get(id);
        if (known !== undefined) return { status: 'already_entered', entryNumber: known };
        if (clock.now() >= Date.parse(partnerSession.drawsAt)) return { status: 'expired' };
        if (String(code).replace(/[\s-]/g, '').toUpperCase() !== 'TIDY2024')
          return { status: 'invalid_code' };
        partnerEntries.set(id, 1_204 + partnerEntries.size);
        return { status: 'entered', entryNumber: partnerEntries.get(id) };
      },
    },
  };
});

const isEntryCount = (value: unknown): value is number =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) <= 10;

function wireBadge(
  [id, name, description, , thresholds]: (typeof BADGES)[number],
  order: number,
  count: number,
): Row {
  const reached = thresholds.filter((threshold) => count >= threshold).length;
  return {
    id,
    name,
    description,
    sort_order: order + 1,
    count,
    tier: reached > 0 ? TIERS[reached - 1] : null,
    tier_index: reached > 0 ? reached - 1 : null,
    next_threshold: thresholds[reached] ?? null,
    art_url: null,
    locked_art_url: null,
    tiers: thresholds.map((threshold, index) => ({
      tier: TIERS[index],
      threshold,
      art_url: null,
      locked_art_url: null,
    })),
  };
}
