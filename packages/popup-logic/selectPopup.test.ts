/*
 * Runs `selectPopup` on rows built from one valid popup, then checks the button's address and the
 * filter for malformed rows. `row` and `GUEST` by themselves describe a popup that is shown, so a
 * case states only what differs.
 */
import { APP_STORE_URL } from '@korvanta/constants/serviceAddresses';

import {
  parsePopups,
  type PopupSelectionContext,
  primaryAddress,
  type PromotionalPopup,
  selectPopup,
} from '.';

const row = (details: Partial<PromotionalPopup> = {}): PromotionalPopup => ({
  id: 'a',
  type: 'promotional',
  title: 'Hello',
  body: 'Body',
  audience: 'all',
  display_frequency: 'once',
  platforms: ['native'],
  ...details,
});
const GUEST: PopupSelectionContext = {
  userCreatedAt: null,
  userId: null,
  dismissedPopupIds: new Set(),
  sessionShownPopupIds: new Set(),
  appVersion: '1.9.0',
  platform: 'android',
};
/**
 * The cases use six and eight days, a full day off the limit of seven, so a clock change or a slow
 * run cannot tip them.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
/**
 * With suggestions off, a version that does not miss the mandatory minimum selects nothing.
 * GUEST's 1.9.0 is below 1.10 only when the parts are compared as numbers, 9 against 10; as text
 * it would be higher.
 */
const MUST = {
  type: 'update',
  suggested_update_enabled: false,
  mandatory_update_enabled: true,
  mandatory_min_version_android: '1.10',
};

// `new Set('a')` is built from the characters of the text, so it works here only because the id is
// a single letter. In the case for older versions, 1.9.0 equals 1.9 and is therefore not older.
test.each<[string, Partial<PromotionalPopup>, Partial<PopupSelectionContext>, boolean]>([
  ['dismissed for good', {}, { dismissedPopupIds: new Set('a') }, false],
  ['dismissed, but always shown', { display_frequency: 'always' }, { dismissedPopupIds: new Set('a') }, true],
  [
    'shown in this session',
    { display_frequency: 'once_per_session' },
    { sessionShownPopupIds: new Set('a') },
    false,
  ],
  ['a guest is new', { audience: 'new_users' }, {}, true],
  ['six days is not returning', { audience: 'returning_users' }, { userCreatedAt: daysAgo(6) }, false],
  ['eight days is', { audience: 'returning_users' }, { userCreatedAt: daysAgo(8) }, true],
  ['not among the testers', { audience: 'test_devices', test_user_ids: ['x'] }, { userId: 'y' }, false],
  ['an offer of the profile', { platforms: ['native', 'native_profile'] }, {}, false],
  ['for older versions', { min_app_version_android: '1.9' }, {}, false],
  ['a suggested update, though dismissed', { type: 'update' }, { dismissedPopupIds: new Set('a') }, true],
  ['an update that is installed', { type: 'update', min_app_version_android: '1.9' }, {}, false],
  [
    'an update for Android alone',
    { type: 'update', min_app_version_android: '2' },
    { platform: 'ios' },
    false,
  ],
  ['one that Android must install', { ...MUST, suggested_update_enabled: true }, { platform: 'ios' }, false],
  ['a version that is no number', MUST, { appVersion: '1.2.3-beta' }, false],
  ['another platform’s minimum', MUST, { platform: 'ios' }, false],
])('%s', async (_, details, context, isSelected) => {
  expect((await selectPopup([row(details)], { ...GUEST, ...context })) !== null).toBe(isSelected);
});

test('a mandatory update comes first, in its own words', async () => {
  // The mandatory row stands second, so it wins by its type and not by its place. It has no
  // `mandatory_body`, so the ordinary body stays.
  const selection = await selectPopup([row(), row({ ...MUST, id: 'b', mandatory_title: 'Now' })], GUEST);
  expect(selection).toMatchObject({ isMandatory: true, popup: { id: 'b', title: 'Now', body: 'Body' } });
});

test.each<[string, Partial<PromotionalPopup>, string | null]>([
  ['android', { cta_url: 'https://apple.test' }, 'https://google.test'],
  ['ios', { cta_url: 'https://apple.test' }, 'https://apple.test'],
  ['ios', { type: 'update' }, APP_STORE_URL],
  ['ios', {}, null],
])('on %s, a popup with %j and the page in Google’s store opens %s', (platform, details, address) => {
  expect(primaryAddress(row({ android_store_url: 'https://google.test', ...details }), platform)).toBe(
    address,
  );
});

test('a flag that cannot be read counts as off', async () => {
  // Both rows are otherwise due, so 'b' can win only if the rejected check passes over the first.
  // It has no flag and never reaches the checker.
  const rows = [row({ posthog_feature_flag: 'broken' }), row({ id: 'b' })];
  expect((await selectPopup(rows, GUEST, () => Promise.reject(new Error())))?.popup.id).toBe('b');
});

test('rows with a field of the wrong kind are left out', () => {
  // The bad rows each break a different check: being a record, a required text, the list of
  // platforms, an optional text.
  expect(
    parsePopups([
      null,
      { ...row(), title: 3 },
      { ...row(), platforms: 'native' },
      { ...row(), cta_url: {} },
      row(),
    ]),
  ).toEqual([row()]);
});
