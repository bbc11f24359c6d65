/*
 * Picks the one popup to show for a user, app version and platform. Updates are tried first and go
 * by their switches and minimum versions; dismissals, audience and flags do not hold them back.
 * The remaining rows must pass `isDue` and then their flag, if they have one. The first row that
 * passes wins, so the order of the input matters. Nothing is recorded here: the caller has to keep
 * the sets of dismissed and shown ids up to date.
 */
import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import { matchesAudience } from './audience';
import type { PromotionalPopup } from './popup';

export interface PopupSelectionContext {
  userCreatedAt: string | null;
  userId: string | null;
  dismissedPopupIds: ReadonlySet<string>;
  sessionShownPopupIds: ReadonlySet<string>;
  appVersion: string | null;
  platform: string;
}

export type PopupSelection = { popup: PromotionalPopup; isMandatory: boolean } | null;
export type FlagChecker = (key: string) => Promise<boolean>;

const LOG = { context: LOG_CONTEXTS.POPUPS };

/** A version that is not made of numbers and dots, such as "1.2.3-beta", is neither lower nor higher than any other. */
export function isVersionLessThan(one?: string | null, other?: string | null): boolean {
  if (!one || !other) return false;
  const [ones, others] = [one.split('.').map(Number), other.split('.').map(Number)];
  // All parts are checked before any are compared. Otherwise "1.2.3-beta" would come out lower
  // than "1.10" at the second part, 2 against 10, before the bad part was reached.
  if ([...ones, ...others].some(Number.isNaN)) return false;
  for (let place = 0; place < Math.max(ones.length, others.length); place++) {
    // A missing part counts as 0, so "1.9" and "1.9.0" are equal.
    const difference = (ones[place] ?? 0) - (others[place] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}

const versionOf = (
  popup: PromotionalPopup,
  column: 'min_app_version' | 'mandatory_min_version',
  platform: string,
) => (platform === 'ios' || platform === 'android' ? popup[`${column}_${platform}`] : null);

function selectUpdate(
  popup: PromotionalPopup,
  { appVersion, platform }: PopupSelectionContext,
): PopupSelection {
  const suggested = popup.suggested_update_enabled ?? true;
  const mandatory = popup.mandatory_update_enabled ?? false;
  // A kind of update that is switched off loses its minimum here, so its stored version has no say
  // below.
  const leastVersions = (name: string) => ({
    minimum: suggested ? versionOf(popup, 'min_app_version', name) : null,
    mandatoryMinimum: mandatory ? versionOf(popup, 'mandatory_min_version', name) : null,
  });
  const { minimum, mandatoryMinimum } = leastVersions(platform);
  logger.debug(LOG, '[Popup:select] update check: ', {
    suggested,
    mandatory,
    minimum,
    mandatoryMinimum,
    appVersion,
  });

  if (isVersionLessThan(appVersion, mandatoryMinimum)) {
    const { mandatory_title: title, mandatory_body: body } = popup;
    // The new wording goes into a copy, so the caller's row keeps its own.
    const worded =
      title || body ? { ...popup, title: title || popup.title, body: body ?? popup.body } : popup;
    return { popup: worded, isMandatory: true };
  }
  const isUpToDate = !!minimum && !!appVersion && !isVersionLessThan(appVersion, minimum);
  const others = leastVersions(platform === 'ios' ? 'android' : 'ios');
  // With no minimum for this platform, a minimum for the other one means the update is not for
  // here: if only Android has "2", iOS gets nothing. With no minimum on either, it is suggested on
  // both.
  const isForOthers = !minimum && Boolean(others.minimum || (!mandatoryMinimum && others.mandatoryMinimum));
  return suggested && !isUpToDate && !isForOthers ? { popup, isMandatory: false } : null;
}

function isDue(popup: PromotionalPopup, context: PopupSelectionContext): boolean {
  const minimum = versionOf(popup, 'min_app_version', context.platform);
  // Here the minimum works as an upper bound: the popup is for versions below it. An app whose
  // version is unknown is not below it and gets nothing.
  if (minimum && !isVersionLessThan(context.appVersion, minimum)) return false;
  if (popup.display_frequency === 'once' && context.dismissedPopupIds.has(popup.id)) return false;
  if (popup.display_frequency === 'once_per_session' && context.sessionShownPopupIds.has(popup.id))
    return false;
  return matchesAudience(popup.audience, context.userCreatedAt, context.userId, popup.test_user_ids);
}

async function isFlagOn(key: string, checkFlag: FlagChecker): Promise<boolean> {
  try {
    return (await checkFlag(key)) === true;
  } catch {
    return false;
  }
}

/** The one popup to show, of rows in descending priority. Updates come before all others. */
export async function selectPopup(
  popups: readonly PromotionalPopup[],
  context: PopupSelectionContext,
  checkFlag?: FlagChecker,
): Promise<PopupSelection> {
  const updates = popups.filter(({ type }) => type === 'update');
  const regulars = popups.filter(
    (popup) =>
      popup.type !== 'update' && !popup.membership_offer && !popup.platforms.includes('native_profile'),
  );
  logger.debug(
    LOG,
    `[Popup:select] updatePopups=${updates.length} regularPopups=${regulars.length} appVersion=${context.appVersion} platform=${context.platform}`,
  );

  for (const popup of updates) {
    const selection = selectUpdate(popup, context);
    if (selection) return selection;
  }
  for (const popup of regulars) {
    if (!isDue(popup, context)) continue;
    const flag = popup.posthog_feature_flag;
    // The flag comes last because it may have to be waited for, so only popups that are due are
    // asked about. Without a checker, a flagged popup is shown as if its flag were on.
    if (!flag || !checkFlag || (await isFlagOn(flag, checkFlag))) {
      return { popup, isMandatory: popup.is_mandatory ?? false };
    }
  }
  return null;
}
