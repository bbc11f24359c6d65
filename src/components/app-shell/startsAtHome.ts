import { isJsReloadLaunch, readRestorableHrefForThisLaunch } from '@/lib/navigation/launch';
import { atNewStart } from '@/lib/newStart';
import { hasLaunchLink } from '@/lib/platform/launchLink';
import { mmkv } from '@/lib/storage';
import { hasRecoveryRecords } from '@/lib/updates/startupUrl';
import { hasLinkWaitingForMarket } from '@/stores/marketplace-store';

let answer: boolean | undefined;
atNewStart(() => (answer = undefined));

/**
 * Whether nothing else was asked of this launch, so that the tabs can be its first route. Any other launch without a
 * screen of its own is left to `FirstScreen`. Everybody gets the same answer.
 */
export function startsAtHome(): boolean {
  answer ??=
    !hasLaunchLink() &&
    !isJsReloadLaunch() &&
    !hasRecoveryRecords(mmkv) &&
    !hasLinkWaitingForMarket() &&
    readRestorableHrefForThisLaunch() === null;
  return answer;
}
