import { Hono } from 'hono';

import { DAY, HOUR } from '../clock';
import { defineFeature } from '../feature';
import { signedIn, type Row } from '../supabase/Database';

const newYorkDay = (time: number) =>
  new Date(time).toLocaleDateString('en-CA', { timeZone: 'America/New_York' });

function nextNewYorkMidnight(now: number): string {
  let hour = Math.floor(now / HOUR) * HOUR;
  while (newYorkDay(hour) === newYorkDay(now)) hour += HOUR;
  return new Date(hour).toISOString();
}

/** The daily spin, giveaway entries and the partner's giveaway, all counted per shopper. */
export default defineFeature(({ clock, database }) => {
  const spins: { userId: string; day: string; at: number; entries: number }[] = [];
  const surveys: Record<string, unknown>[] = [];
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

  const today = () => newYorkDay(clock.now());
  const spinOfToday = (userId: string) =>
    spins.find((spin) => spin.userId === userId && spin.day === today());
  function entriesSince(userId: string, start: unknown) {
    const since = Date.parse(String(start)) || 0;
    const won = spins.filter((spin) => spin.userId === userId && spin.at >= since);
    // A referral brings both sides an entry.
    const referrals = database
      .rows('app_referrals')
      .filter(
        (row) =>
          [row.user_id, row.referrer_id].includes(userId) && Date.parse(String(row.created_at)) >= since,
      );
    return won.reduce((sum, spin) => sum + spin.entries, referrals.length);
  }

  return {
    control: new Hono().put('/draw', async (c) => {
      const { inSeconds } = await c.req.json<{ inSeconds: number }>();
      const drawDate = clock.iso(inSeconds * 1000);
      partnerSession.drawsAt = drawDate;
      const setting = database.rows('app_config').find((row) => row.config_key === 'giveaway');
      if (setting)
        Object.assign(setting, {
          updated_at: clock.iso(),
          config_data: { ...(setting.config_data as Row), drawDate },
        });
      return c.json({ drawDate });
    }),
    tables: { power_user_surveys: { rows: surveys, key: 'id', read: 'nobody', write: 'nobody' } },
    procedures: {
      total_points: (_, userId) => entriesSince(signedIn(userId), 0) * 10,
      check_daily_spin_claimed(_, userId) {
        const spin = spinOfToday(signedIn(userId));
        return {
          claimed: Boolean(spin),
          entries: spin?.entries ?? 0,
          ...(spin && { next_available_at: nextNewYorkMidnight(clock.now()) }),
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
      submit_power_user_survey(answers, userId) {
        bonusSpins.add(signedIn(userId));
        surveys.push({ id: surveys.length + 1, user_id: userId, created_at: clock.iso(), ...answers });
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
