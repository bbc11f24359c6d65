import { resolveRetailerAccess, type RetailerAccessInputs } from './retailerAccess';

const ADMIN: RetailerAccessInputs = {
  retailerStateSettled: true,
  retailerState: 'admin',
  authLoading: false,
  hasSession: true,
  profileSettled: true,
  profile: { is_admin: true },
  profileError: null,
};
const NO_PROFILE = { profileSettled: false, profile: null };

test.each<[string, Partial<RetailerAccessInputs>, string]>([
  ['an admin', {}, 'allow'],
  [
    'anybody, before the market has answered',
    { retailerStateSettled: false, retailerState: undefined },
    'pending',
  ],
  [
    'a guest, where the retailer is open',
    { ...NO_PROFILE, hasSession: false, retailerState: undefined },
    'allow',
  ],
  ['an admin, where it is off', { retailerState: 'off' }, 'redirect'],
  ['a guest', { ...NO_PROFILE, hasSession: false }, 'redirect'],
  ['a session that is being restored', { ...NO_PROFILE, hasSession: false, authLoading: true }, 'pending'],
  ['a shopper', { profile: { is_admin: false } }, 'redirect'],
  ['a profile that failed', { ...NO_PROFILE, profileError: 'down' }, 'redirect'],
])('%s', (_, inputs, decision) => expect(resolveRetailerAccess({ ...ADMIN, ...inputs })).toBe(decision));
