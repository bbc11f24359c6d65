/*
 * Checks decideAdminAccess row by row, each row changing one settled, signed-in visitor without
 * rights.
 */
import { decideAdminAccess, type AdminVisit } from './access';

/**
 * Unchanged, this visitor is denied, so a granted row owes its result to what it overrides.
 */
const VISIT = {
  isSignedOut: false,
  profile: {},
  isProfileSettled: true,
  hasProfileFailed: false,
  screen: 'memory',
};

// A failed refresh matters only while the profile is unsettled: the second row keeps its access,
// the last is denied rather than left waiting.
test.each<[string, Partial<AdminVisit>, string]>([
  ['an admin', { profile: { is_admin: true } }, 'granted'],
  ['an admin whose refresh failed', { profile: { is_admin: true }, hasProfileFailed: true }, 'granted'],
  ['an admin whose session has ended', { profile: { is_admin: true }, isSignedOut: true }, 'denied'],
  ['a shopper', { screen: 'ota-info' }, 'denied'],
  ['a tester of updates on their page', { profile: { can_access_ota: true }, screen: 'ota-info' }, 'granted'],
  ['a tester of updates elsewhere', { profile: { can_access_ota: true } }, 'denied'],
  ['a profile on its way', { profile: null, isProfileSettled: false }, 'undecided'],
  ['a profile that never came', { profile: null, isProfileSettled: false, hasProfileFailed: true }, 'denied'],
])('%s', (_, visit, access) => expect(decideAdminAccess({ ...VISIT, ...visit })).toBe(access));
