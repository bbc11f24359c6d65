import { defineFeature } from '../feature';
import { shoppers } from '../seed/shoppers';
import { procedureError, signedIn, type Row } from '../supabase/Database';

/** A shopper's profile row, referral codes, and what only a procedure may change. */
export default defineFeature(({ accounts, clock, database }) => {
  const users: Row[] = [];
  const referrals: Row[] = [];
  const referralCodes: Row[] = [
    { code: 'nora', version: 2, referrer_user_id: shoppers[3]?.id },
    { code: 'mia', version: 2, referrer_user_id: shoppers[0]?.id },
    // Theo's code is from before codes had versions.
    { code: '3fa9c1', version: null, referrer_user_id: shoppers[1]?.id },
  ];

  accounts.onAccount(({ id, email, createdAt, metadata }) => {
    const seed = shoppers.find((shopper) => shopper.id === id);
    if (seed?.hasNoRow) return;
    const portrait = seed?.fullName
      ? `media://people/${seed.fullName.split(' ')[0]?.toLowerCase()}/public`
      : null;
    users.push({
      id,
      email,
      full_name: metadata.full_name || null,
      avatar_url: seed?.avatarUrl === undefined ? portrait : seed.avatarUrl,
      is_admin: seed?.isAdmin ?? false,
      is_influencer: seed?.isInfluencer ?? false,
      can_access_ota: seed?.canAccessOta ?? seed?.isAdmin ?? false,
      is_onboarded: Boolean(seed),
      display_badges: [],
      sms_phone_number: null,
      sms_marketing_consent: false,
      sms_subscription_status: 'none',
      created_at: createdAt,
      updated_at: createdAt,
    });
  });

  /** The caller's own row; another user's id is refused. */
  const ownRow = (userId: string | null, named: unknown = userId): Row => {
    const id = signedIn(userId);
    const row = users.find((user) => user.id === id);
    if (named !== id || !row) throw procedureError('permission denied: not your profile');
    return row;
  };
  const nameOf = (userId: unknown) => users.find((user) => user.id === userId)?.full_name ?? '';

  return {
    tables: {
      users: {
        rows: users,
        key: 'id',
        owner: 'id',
        read: 'own',
        write: 'own',
        fixed: ['is_admin', 'is_influencer', 'can_access_ota', 'display_badges'],
      },
      app_referrals: { rows: referrals, key: 'device_id', read: 'nobody', write: 'nobody' },
      referral_codes: {
        rows: referralCodes,
        key: 'code',
        owner: 'referrer_user_id',
        read: 'own',
        write: 'own',
        defaults: () => ({ created_at: clock.iso() }),
      },
    },
    procedures: {
      update_user_full_name({ user_id: id, new_full_name: name }, userId) {
        // An account without a row gets one from the app's next write.
        if (id === signedIn(userId) && !users.some((user) => user.id === id)) return;
        ownRow(userId, id).full_name = name;
      },
      update_user_avatar_url({ user_id: id, new_avatar_url: url }, userId) {
        ownRow(userId, id).avatar_url = url;
      },
      set_influencer_mode({ p_enabled: enabled }, userId) {
        const row = ownRow(userId);
        if (!row.is_admin) throw procedureError('only admins may switch the influencer mode');
        row.is_influencer = Boolean(enabled);
      },
      delete_user(_, userId) {
        const id = signedIn(userId);
        accounts.remove(id);
        for (const name of database.names()) {
          const table = database.table(name);
          database.remove(table, (row) => row[table.owner ?? 'user_id'] === id);
        }
      },
      check_referral_codes_exist({ codes }) {
        const wanted = Array.isArray(codes) ? codes : [];
        return database
          .rows('referral_codes')
          .filter(({ code }) => wanted.includes(code))
          .map(({ code }) => ({ code }));
      },
      check_referral_code_valid({ code }) {
        const found = database.rows('referral_codes').find((row) => row.code === String(code).toLowerCase());
        return [{ is_valid: Boolean(found), referrer_name: found ? nameOf(found.referrer_user_id) : null }];
      },
      insert_app_referral_if_not_exists({
        p_code: code,
        p_device_id: device,
        p_user_id: user,
        p_source: source,
      }) {
        const found = database.rows('referral_codes').find((row) => row.code === String(code).toLowerCase());
        if (!found) return { success: false, message: 'Invalid referral code' };
        if (found.referrer_user_id === user)
          return { success: false, message: 'You cannot use your own code' };
        if (device && referrals.some((referral) => referral.device_id === device)) {
          return { success: false, message: 'A referral code was already used on this device' };
        }
        referrals.push({
          code: found.code,
          device_id: device,
          user_id: user,
          source,
          referrer_id: found.referrer_user_id,
          created_at: clock.iso(),
        });
        return { success: true };
      },
      link_device_to_user({ p_device_id: device, p_user_id: user }, userId) {
        ownRow(userId, user);
        referrals
          .filter((referral) => referral.device_id === device)
          .forEach((referral) => (referral.user_id = user));
        return { success: true };
      },
      get_app_referral_by_device_id({ p_device_id: device }) {
        return referrals
          .filter((referral) => referral.device_id === device)
          .map((referral) => ({ ...referral, referrer_name: nameOf(referral.referrer_id) }));
      },
    },
  };
});
