import { deferRootModalOnColdStart } from '@/lib/navigation/rootModals';
import { beginAt, redirectLaunchLink } from '@/lib/platform/launchLink';

import { startsAtHome } from './startsAtHome';

// Importing this makes the home tab the first route of a launch that asks for nothing else, or for a sheet.
if (startsAtHome()) beginAt('/home');
else redirectLaunchLink((href) => deferRootModalOnColdStart(href, true));
