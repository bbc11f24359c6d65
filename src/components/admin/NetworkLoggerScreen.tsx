import { Suspense } from 'react';

import { retryableLazy } from '@/lib/retryableLazy';
import { openNetworkLog } from '@/stores/network-log/door';

import { NetworkLog } from './network/NetworkLog';

/** Nothing is shown before the log knows who is looking. */
const OpenedLog = retryableLazy<object>(() => openNetworkLog().then(() => ({ default: NetworkLog })));

/** The requests that this phone has made. */
export const NetworkLoggerScreen = () => (
  <Suspense>
    <OpenedLog />
  </Suspense>
);
